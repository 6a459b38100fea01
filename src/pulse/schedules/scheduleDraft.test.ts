/*
 * Takes one schedule through the round trip of an edit form: from the service's shape to an
 * automation, to a draft, and back to a full write or a patch. The patch cases start from the
 * shared `before` draft and edit one thing each, so the expected object shows what that edit alone
 * sends.
 */
import type { ReportSchedule } from '@/api/assistant/reportSchedules';
import { t } from '@/i18n/translate';
import type { ReportDraft } from './automation';
import { deliveryLabel } from './labels';
import {
  automationDraftToWrite,
  initialReportDraft,
  isDraftChanged,
  reportSettingsPatch,
  scheduleTheme,
  scheduleToAutomation,
} from './scheduleDraft';

/**
 * Has both a theme id and a preset, and its presentation off, so the tests can show that the id
 * wins and that writing turns the presentation on.
 */
const schedule: ReportSchedule = {
  id: 's',
  name: 'Sales',
  cadence: 'daily',
  hour: 7,
  minute: 5,
  prompt: 'Revenue',
  active: true,
  point_ids: ['a', 'b'],
  recipient_ids: ['me'],
  presentation_enabled: false,
  presentation_orientation: 'portrait',
  theme_id: 'own',
  theme_preset: 'lime',
};
/**
 * The empty defaults go unused, because the schedule brings its own name, points and recipients.
 */
const before = initialReportDraft(scheduleToAutomation(schedule), '', [], []);

test('a schedule is written back with its time, one theme, and the presentation on', () => {
  expect(before.report.time).toBe('07:05');
  const write = automationDraftToWrite(before);
  expect(write).toMatchObject({ hour: 7, minute: 5, theme_id: 'own', presentation_enabled: true });
  expect(write).not.toHaveProperty('theme_preset');
});

test.each([
  ['its time', { cadence: 'quarterly' }, '07:05'],
  ['nothing, without a single time', { cadence: 'hourly', hour: NaN }, ''],
])('a cadence that is not known yet is shown by %s, and never sent back', (_, timing, label) => {
  // With NaN as the hour `joinTime` gives an empty string, and the unknown cadence has no label,
  // so nothing is left to show.
  const old = initialReportDraft(scheduleToAutomation({ ...schedule, ...timing }), '', [], []);
  expect(deliveryLabel(t, old.report)).toBe(label);
  // Both drafts go through the same conversion, so cadence and time compare equal and only
  // `active` remains.
  expect(reportSettingsPatch(old, { ...old, active: false })).toEqual({ active: false });
});

test.each([
  ['data_cinema', 'lime'],
  ['unheard_of', 'poster'],
])('the old style %s is the preset %s', (presentation_style, preset) => {
  expect(
    scheduleTheme({ ...schedule, theme_id: '', theme_preset: null, presentation_style })
      .themePreset,
  ).toBe(preset);
});

// The last column tells whether the form counts as edited. The prompt is the case where the two
// results part: the draft has changed, yet the patch is empty.
test.each<[string, Partial<ReportDraft>, object, boolean]>([
  ['spaces around the name', { name: ' Sales ' }, {}, false],
  ['an avatar with a null photo', { avatar: { image_base64: null, ...before.avatar } }, {}, false],
  ['the prompt', { report: { ...before.report, prompt: 'Guests' } }, {}, true],
  [
    'another minute',
    { report: { ...before.report, time: '07:30' } },
    { hour: 7, minute: 30 },
    true,
  ],
  ['points in another order', { pointIds: ['b', 'a'] }, { point_ids: ['b', 'a'] }, true],
  [
    'a preset for the custom theme',
    { report: { ...before.report, themeId: null, themePreset: 'mono' } },
    { theme_preset: 'mono' },
    true,
  ],
])('the patch for %s', (_, edits, patch, changed) => {
  const after = { ...before, ...edits };
  expect(reportSettingsPatch(before, after)).toEqual(patch);
  expect(isDraftChanged(before, after)).toBe(changed);
});
