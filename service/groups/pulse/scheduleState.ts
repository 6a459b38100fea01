/*
 * Holds the report schedules of each organisation and the custom deck themes, and picks the theme
 * for a schedule. The schedule routes and the previews both reach this state through `stateOf`, so
 * a schedule created with a preview appears in the list. One organisation starts out with three
 * samples, whose names are phrases that `scheduleReply` puts into the reader's language.
 */
import type { ReportSchedule } from '../../../src/api/assistant/reportSchedules.ts';
import { DECK_THEMES, type DeckTheme } from '../../decks/deck.ts';
import { say, type Language, type Phrase } from '../../language.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';
import { REPORT_TITLES } from '../assistant/notificationPhrases.ts';
import { eligibleIds } from './scheduleFields.ts';

/** A sample has a name in every language until someone renames it. */
export type StoredSchedule = ReportSchedule & { sampleName?: Phrase };

export function scheduleState() {
  const customThemes = new Map<string, DeckTheme>();
  // The wider type allows a lookup with any string, giving undefined for a preset that doesn't
  // exist.
  const presets: Partial<Record<string, DeckTheme>> = DECK_THEMES;
  return {
    of: perRecord((org: Organisation) => (org.id === 'mindal' ? samples(org) : [])),
    customThemes,
    // A custom theme wins over a preset, and the poster theme steps in when neither is found. A
    // schedule with no `theme_id` and the preset 'paper' gets the paper theme.
    themeOf: ({ theme_id, theme_preset }: Pick<ReportSchedule, 'theme_id' | 'theme_preset'>) =>
      customThemes.get(theme_id ?? '') ?? presets[theme_preset ?? ''] ?? DECK_THEMES.poster,
  };
}

/**
 * Taking `sampleName` out of the rest keeps this internal field from reaching the client.
 */
export function scheduleReply({ sampleName, ...schedule }: StoredSchedule, language: Language) {
  return {
    ...schedule,
    name: sampleName ? say(sampleName, language) : schedule.name,
  } satisfies ReportSchedule;
}

function samples(org: Organisation): StoredSchedule[] {
  const point_ids = org.points.map(({ id }) => id);
  // Someone who was just invited to a part of the points must not get reports about all of them.
  const people = eligibleIds(org, point_ids);
  // The base that the three samples spread and then override. Its name is empty because
  // `sampleName` is shown in its place. The samples share its arrays and avatar object, so an edit
  // must replace these values, as a patch does, and not change them in place.
  const daily: Omit<ReportSchedule, 'id'> = {
    name: '',
    cadence: 'daily',
    hour: 9,
    minute: 0,
    prompt: 'Revenue, average check and what needs attention',
    active: true,
    point_ids,
    recipient_ids: people.slice(0, 2),
    avatar: { icon: 'report', text: null, color: 'blue' },
    presentation_enabled: true,
    presentation_orientation: 'portrait',
    theme_preset: 'aurora',
  };
  // Fields that aren't overridden come from the base: the third sample sets `minute` to 30 and
  // keeps the hour, so it stands at 9:30.
  return [
    {
      ...daily,
      id: 'day-schedule',
      sampleName: REPORT_TITLES.day,
    },
    {
      ...daily,
      id: 'week-schedule',
      sampleName: REPORT_TITLES.week,
      cadence: 'weekly',
      hour: 10,
      recipient_ids: people,
      presentation_orientation: 'landscape',
      theme_preset: 'paper',
    },
    {
      ...daily,
      id: 'almaty-schedule',
      sampleName: REPORT_TITLES.month,
      cadence: 'monthly',
      minute: 30,
      active: false,
      point_ids: ['abay', 'dostyk'],
      recipient_ids: people.slice(0, 3),
      avatar: { icon: null, text: 'AL', color: 'teal' },
      theme_preset: 'mono',
    },
  ];
}
