/*
 * Turns untyped replies of the service into the typed starter lists that the stores hold. Each
 * exported function takes one array from the reply, rebuilds its records field by field and drops
 * those that lack something they need. The short lists are cut only after that, so an unusable
 * record doesn't use up a place. A reply without the expected array gives an empty list.
 */
import type {
  AgentSuggestion,
  FocusItem,
  PromptLibrary,
  StarterKind,
  WatchTemplate,
} from '@/api/agent/starters';
import { text } from '@/api/reply';
import { isRecord } from '@/lib/isRecord';
import { isAgentIconName } from '@/looks/avatars/glyphPaths';
import { isPaletteColor } from '@/looks/color/palette';

const SUGGESTIONS_LIMIT = 6;
const WATCH_LIMIT = 4;
export const FOCUS_LIMIT = 3;

const trimmed = (value: unknown) => text(value).trim();
/**
 * Only the exact word counts: 'Assignment' with a capital becomes a question.
 */
const kindOf = (kind: unknown): StarterKind => (kind === 'assignment' ? kind : 'question');

function records(parent: unknown, field: string): Record<string, unknown>[] {
  const list = isRecord(parent) ? parent[field] : null;
  return Array.isArray(list) ? list.filter(isRecord) : [];
}

/**
 * Label and prompt stand in for each other, so checking the label covers both: { prompt: ' Why? '
 * } gets 'Why?' twice.
 */
export function cleanSuggestions(reply: unknown): AgentSuggestion[] {
  return records(reply, 'items')
    .map((item) => ({
      label: trimmed(item.label) || trimmed(item.prompt),
      prompt: trimmed(item.prompt) || trimmed(item.label),
      kind: kindOf(item.kind),
    }))
    .filter(({ label }) => label)
    .slice(0, SUGGESTIONS_LIMIT);
}

export function cleanWatch(reply: unknown): WatchTemplate[] {
  return records(reply, 'watch')
    .map((item) => ({
      title: trimmed(item.title),
      prompt: trimmed(item.prompt),
      icon: text(item.icon),
      color: text(item.color),
    }))
    .filter(
      (one) => one.title && one.prompt && isAgentIconName(one.icon) && isPaletteColor(one.color),
    )
    .slice(0, WATCH_LIMIT);
}

export function cleanFocus(reply: unknown): FocusItem[] {
  return records(reply, 'focus')
    .map((item) => ({
      question: trimmed(item.question),
      caption: trimmed(item.caption),
      kind: kindOf(item.kind),
    }))
    .filter(({ question }) => question)
    .slice(0, FOCUS_LIMIT);
}

export function cleanPromptLibrary(reply: unknown): PromptLibrary {
  const goals = records(reply, 'goals').map((goal) => ({
    id: trimmed(goal.id),
    title: trimmed(goal.title),
    icon: trimmed(goal.icon),
    palette: trimmed(goal.palette),
    questions: records(goal, 'questions')
      .map((question) => ({
        id: trimmed(question.id),
        short: trimmed(question.short),
        ask: trimmed(question.ask),
        caption: trimmed(question.caption),
        partial: question.partial === true,
      }))
      .filter(({ id, short, ask }) => id && short && ask),
  }));
  // Runs after the questions were filtered, so a goal whose questions all lack an id, short or ask
  // goes too. Icon, palette and caption may stay empty.
  return { goals: goals.filter(({ id, title, questions }) => id && title && questions.length > 0) };
}
