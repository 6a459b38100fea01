/*
 * Checks the form functions without rendering: how a press changes the chosen sources, and whether
 * the first draft of a new report can be turned into the service's format.
 */
import { t } from '@/i18n/translate';
import { DEMO_POINTS } from '@/session/demo/organisations';
import { PULSE_RECIPIENTS } from '../demo/recipients';
import { automationDraftToWrite } from '../schedules/scheduleDraft';
import type { WizardProps } from '../sheet/sheetProps';
import { buildDraft, openingForm, toggleSource } from './wizardForm';

/**
 * Must equal the value that allSources gives when there are points.
 */
const ALL = '__all_points__';

test.each([
  [[ALL], 'p2', ['p2']],
  [['p2'], 'p1', ['p2', 'p1']],
  [['p2'], 'p2', [ALL]],
  [['p2', 'p1'], ALL, [ALL]],
])('%j after a press on %s', (sources, pressed, next) => {
  expect(toggleSource(sources, pressed, DEMO_POINTS)).toEqual(next);
});

test('a report draft can be written to the service', () => {
  const props: WizardProps = {
    kind: 'scheduled_report',
    mode: 'create',
    visible: true,
    points: DEMO_POINTS,
    recipients: PULSE_RECIPIENTS,
    onClose() {},
    async onSave() {},
  };
  // A new report has no saved point ids, so it covers all points, which the draft spells out as
  // p1, p2 and p3.
  expect(automationDraftToWrite(buildDraft(openingForm(t, props), props))).toMatchObject({
    hour: 9,
    point_ids: ['p1', 'p2', 'p3'],
    presentation_orientation: 'landscape',
  });
});
