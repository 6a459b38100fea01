/*
 * Turns an automation into editable form values and those values into a draft. openingForm fills
 * in what the automation lacks, toggleSource keeps the choice of sources consistent while editing,
 * and buildDraft trims texts and resolves the sources before isComplete judges the result. None of
 * them changes its input, so the draft can be rebuilt on each render. Sources come in two sorts:
 * point ids when points are given, demo scopes when they are undefined.
 */
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import type { Point } from '@/session/points';
import {
  DEFAULT_REPORT,
  type AutomationDraft,
  type EventSettings,
  type ReportSettings,
} from '../schedules/automation';
import { defaultRecipientIds } from '../schedules/recipients';
import type { WizardProps } from '../sheet/sheetProps';

type Points = readonly Point[] | undefined;

export type WizardForm = {
  name: string;
  active: boolean;
  /** Point ids, or the demo scopes without points; or the one value that stands for all. */
  sources: string[];
  recipientIds: string[];
  avatar: { mode: 'icon' | 'text'; icon: string; text: string; color: string };
  report: ReportSettings;
  event: EventSettings;
};

const DEMO_SCOPES: readonly { value: TextKey; label: TextKey }[] = [
  { value: 'pulse.allLocations', label: 'pulse.allLocations' },
  { value: 'pulse.meridian', label: 'pulse.scopeMeridian' },
  { value: 'pulse.scopeHarbour', label: 'pulse.scopeHarbour' },
  { value: 'pulse.scopeLinden', label: 'pulse.scopeLinden' },
];

/**
 * An empty points array still counts as given and gets '__all_points__'; only undefined leads to
 * the demo scopes.
 */
const allSources = (points: Points) => (points ? '__all_points__' : 'pulse.allLocations');

export function sourceOptions(t: Translate, points: Points): { value: string; label: string }[] {
  if (!points) return DEMO_SCOPES.map(({ value, label }) => ({ value, label: t(label) }));
  return [
    { value: allSources(points), label: t('pulse.allLocations') },
    ...points.map(({ id, name }) => ({ value: id, label: name })),
  ];
}

/** "All" excludes the others, and comes back when nothing is left. */
export function toggleSource(sources: readonly string[], value: string, points: Points): string[] {
  const all = allSources(points);
  // Pressing p1 while all is chosen first drops the marker and gives ['p1']; pressing p1 again
  // leaves [], which turns back into all.
  const next =
    value === all
      ? []
      : toggleId(
          sources.filter((other) => other !== all),
          value,
        );
  return next.length > 0 ? next : [all];
}

/**
 * The marker is replaced by the ids of the current points, so with p1, p2 and p3 the draft holds
 * those three and never the marker.
 */
export function pointIdsOf(sources: string[], points: Points): string[] {
  if (!points) return [];
  return sources.includes(allSources(points)) ? points.map(({ id }) => id) : sources;
}

export function openingForm(
  t: Translate,
  { kind, initialAutomation: from, initialName, points, recipients }: WizardProps,
): WizardForm {
  const ids = from?.pointIds ?? [];
  // No ids means all, and so does a list of the same length that contains each point. A report
  // saved with all three of three ids therefore opens with the single 'all' chip selected.
  const coversAll =
    ids.length === 0 ||
    (ids.length === points?.length && points.every(({ id }) => ids.includes(id)));
  // The prompts and the avatar text use || so that an empty string also gets the default, while ??
  // replaces only null or undefined. The saved settings are spread after the defaults and before
  // the prompt, so they win, except for a blank prompt.
  return {
    name:
      initialName ??
      t(kind === 'scheduled_report' ? 'pulse.defaultReportName' : 'pulse.defaultEventName'),
    active: from?.status !== 'paused',
    sources: points
      ? coversAll
        ? [allSources(points)]
        : ids
      : (from?.scopeKeys ?? [allSources(points)]),
    recipientIds: from?.recipientIds ?? defaultRecipientIds(recipients),
    avatar: {
      mode: from?.avatar?.text ? 'text' : 'icon',
      icon: from?.avatar?.icon ?? 'report',
      text: from?.avatar?.text || 'AI',
      color: from?.avatar?.color ?? 'blue',
    },
    report: {
      ...DEFAULT_REPORT,
      orientation: 'landscape',
      ...from?.report,
      prompt: from?.report?.prompt || t('pulse.reportPromptExample'),
    },
    event: {
      metric: t('pulse.defaultMetric'),
      condition: 'changed',
      threshold: '20',
      cooldown: '1h',
      ...from?.event,
      messagePrompt: from?.event?.messagePrompt || t('pulse.messagePromptExample'),
    },
  };
}

export function buildDraft(
  form: WizardForm,
  { kind, points }: Pick<WizardProps, 'kind' | 'points'>,
): AutomationDraft {
  const { sources, avatar, event } = form;
  // Only the avatar value of the current mode is kept; the other is null. Either report or event
  // is set, not both, and later tests use that to tell the kinds apart.
  return {
    kind,
    name: form.name.trim(),
    scopeKeys: points
      ? []
      : sources.flatMap((source) => DEMO_SCOPES.find(({ value }) => value === source)?.value ?? []),
    pointIds: pointIdsOf(sources, points),
    active: form.active,
    recipientIds: form.recipientIds,
    avatar: {
      icon: avatar.mode === 'icon' ? avatar.icon : null,
      text: avatar.mode === 'text' ? avatar.text.trim() : null,
      color: avatar.color,
    },
    ...(kind === 'scheduled_report'
      ? { report: form.report }
      : {
          event: {
            ...event,
            metric: event.metric.trim(),
            threshold: event.threshold.trim(),
            messagePrompt: event.messagePrompt.trim(),
          },
        }),
  };
}

/** Whether the draft has what every step needs; a report's recipients are checked on their own step. */
export function isComplete(
  { name, event, avatar, pointIds, recipientIds }: AutomationDraft,
  points: Points,
): boolean {
  if (name === '') return false;
  if (event) return event.metric !== '' && event.threshold !== '' && recipientIds.length > 0;
  // In icon mode avatar.text is null and passes; only a blank text in text mode fails.
  return avatar.text !== '' && (!points || pointIds.length > 0);
}
