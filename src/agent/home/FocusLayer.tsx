/*
 * Turns the home's lists and starters into the suggestions shown during typing. Picked texts go
 * back to the parent, while recent entries open straight away through the shared actions.
 */
import { useT } from '@/i18n/translate';
import { AgentFocusExamples } from '../starters/AgentFocusExamples';
import { focusItems } from '../starters/examples';
import { recentEntries } from '../starters/recentEntries';
import type { HomeActions } from './homeActions';
import type { HomeLists } from './HomeList';
import type { Starters } from './useStarters';

type Props = HomeLists & {
  starters: Starters;
  actions: HomeActions;
  onPick: (text: string) => void;
  onDismiss: () => void;
  /**
   * Left out when the library isn't on offer; the wrapper below then stays undefined too.
   */
  onLibrary?: () => void;
};

/** Covers the home while somebody types. */
export function FocusLayer({
  dialogs,
  assignments,
  starters,
  actions,
  onPick,
  onDismiss,
  onLibrary,
}: Props) {
  const t = useT();
  // The built-in title is passed only when the cards don't come from the service.
  const { cards, rest, fromService } = focusItems(starters.focus, starters.suggestions);
  return (
    <AgentFocusExamples
      keyboardButton
      suggestions={rest}
      loading={starters.state === 'loading'}
      industry={starters.industry}
      focus={cards}
      focusTitle={fromService ? undefined : t('agent.focusAskTitle')}
      recent={recentEntries(dialogs, assignments)}
      onOpenRecent={(entry) =>
        entry.kind === 'dialog'
          ? actions.openDialog(entry.dialog)
          : actions.openAssignment(entry.assignment)
      }
      onPick={onPick}
      onDismiss={onDismiss}
      onLibrary={
        onLibrary &&
        (() => {
          // Typing is stopped before the library opens, so the suggestions don't stay up behind
          // its sheet.
          onDismiss();
          onLibrary();
        })
      }
    />
  );
}
