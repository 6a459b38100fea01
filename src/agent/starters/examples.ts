/*
 * Decides which questions, watch templates and focus cards are offered, mixing what the service
 * sent with built-in texts. The functions are pure apart from translation: they read the current
 * language through t when called, so their results should not be kept across a change of language.
 * The industry only chooses between the restaurant texts and the general ones, and matters only
 * where built-in texts are used.
 */
import type { AgentSuggestion, FocusItem, WatchTemplate } from '@/api/agent/starters';
import { t } from '@/i18n/translate';
import { FOCUS_LIMIT } from '../stores/cleanStarters';

export type Industry = string | null | undefined;

/**
 * QuestionRows relies on this number: it shows two rows of 4, or 6 in a single row.
 */
const MOST_CHIPS = 8;

const RESTAURANT_EXAMPLES = [
  'agent.exRevenue',
  'agent.exCompare',
  'agent.exCheck',
  'agent.exMenu',
  'agent.exWaiters',
  'agent.exPeak',
  'agent.exGuests',
  'agent.exMonthForecast',
] as const;

const GENERAL_EXAMPLES = [
  'agent.exChanged',
  'agent.exDrop',
  'agent.exLastWeek',
  'agent.exMonthCompare',
  'agent.exAttention',
  'agent.exBestDays',
  'agent.exMonthForecast',
  'agent.exYesterday',
] as const;

/**
 * Each tuple holds title key, prompt key, icon and colour, in the order that watchTemplates
 * unpacks them.
 */
const RESTAURANT_TEMPLATES = [
  ['agent.tplWeekTitle', 'agent.tplWeekPrompt', 'chart', 'blue'],
  ['agent.tplKassaTitle', 'agent.tplKassaPrompt', 'shield', 'coral'],
  ['agent.tplReviewsTitle', 'agent.tplReviewsPrompt', 'star', 'amber'],
  ['agent.tplPlanTitle', 'agent.tplPlanPrompt', 'target', 'violet'],
] as const;

const GENERAL_TEMPLATES = [
  ['agent.tplWeekTitle', 'agent.tplWeekPrompt', 'chart', 'blue'],
  ['agent.tplDayTitle', 'agent.tplDayPrompt', 'sun', 'amber'],
  ['agent.tplDropTitle', 'agent.tplDropPrompt', 'bolt', 'coral'],
  ['agent.tplMonthTitle', 'agent.tplMonthPrompt', 'pie', 'teal'],
] as const;

/**
 * Null, undefined and any other industry get the general texts.
 */
const isRestaurant = (industry: Industry) => industry === 'restaurants';

/** The labels of the example chips: the service's questions, filled up with our own. */
export function welcomeExamples(suggestions: readonly AgentSuggestion[], industry: Industry) {
  // Assignments are not offered as chips.
  const suggested = suggestions
    .filter(({ kind }) => kind !== 'assignment')
    .map(({ label }) => label);
  const builtIn = (isRestaurant(industry) ? RESTAURANT_EXAMPLES : GENERAL_EXAMPLES).map((key) =>
    t(key),
  );
  // The Set compares translated texts and keeps the first of each, so a suggestion wins over an
  // equal built-in example. With 3 suggestions and 8 different examples, the 3 come first and the
  // first 5 examples fill up the 8 places.
  return [...new Set([...suggested, ...builtIn])].slice(0, MOST_CHIPS);
}

/** The service's templates, or our own when it has fewer than two. */
export function watchTemplates(
  watch: readonly WatchTemplate[],
  industry?: Industry,
): readonly WatchTemplate[] {
  // The two sources are not mixed: a single template from the service is dropped in favour of the
  // four built-in ones.
  if (watch.length >= 2) return watch;
  return (isRestaurant(industry) ? RESTAURANT_TEMPLATES : GENERAL_TEMPLATES).map(
    ([title, prompt, icon, color]) => ({ title: t(title), prompt: t(prompt), icon, color }),
  );
}

/** The cards to show and the suggestions left for the chips: without focus items, the first suggestions stand in. */
export function focusItems(focus: readonly FocusItem[], suggestions: readonly AgentSuggestion[]) {
  if (focus.length > 0) return { cards: focus, rest: suggestions, fromService: true };
  const cards = suggestions
    .slice(0, FOCUS_LIMIT)
    .map(({ prompt, kind }): FocusItem => ({ question: prompt, caption: '', kind }));
  return { cards, rest: suggestions.slice(FOCUS_LIMIT), fromService: false };
}
