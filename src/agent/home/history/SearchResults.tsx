/*
 * Shows what a query finds: dialogs from useDialogSearch, which asks the service, and assignments
 * filtered on the device at each render. The two arrive at different times, so the assignments can
 * be on screen while the dialogs are still loading or have failed. A full-page notice appears only
 * if there is nothing to list; otherwise a failure is a banner over the assignments. Both kinds of
 * row mark the same trimmed needle.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useAppKeyboard } from '@/composer/useAppKeyboard';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { LazyRows } from '@/ui/lists/LazyRows';
import { LazyRowsScroll } from '@/ui/lists/LazyRowsScroll';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { AgentRow } from '../../kit/AgentRow';
import { AssignmentAvatar } from '../../kit/AssignmentAvatar';
import { LoadFailed, Notice } from '../../kit/Notice';
import { homeStyles, rowStyles } from '../../kit/rowStyles';
import { assignmentCaption } from '../../labels/assignmentLabels';
import type { HomeActions } from '../homeActions';
import type { HomeLists } from '../HomeList';
import { AgentDialogRow } from './AgentDialogRow';
import { Highlighted } from './Highlighted';
import { assignmentsMatching, matchSnippet } from './search';
import { useDialogSearch } from './useDialogSearch';

type Props = HomeLists & { orgId: string; query: string; bottom: number; actions: HomeActions };

/** Dialogs are searched by the service, assignments here. */
export function SearchResults({ orgId, query, dialogs, assignments, bottom, actions }: Props) {
  const t = useT();
  const now = useMinute();
  const captionOf = useLocalized(assignmentCaption);
  // Trimmed once for all uses, so a space typed at the end neither starts another request nor
  // changes the matches.
  const needle = query.trim();
  // The listed dialogs are passed only as a signal to ask again. While a new needle is pending,
  // found still holds the results of the previous one, and the rows mark the new needle in them.
  const { found, failed, retry } = useDialogSearch(orgId, needle, dialogs);
  const tasks = assignmentsMatching(assignments, needle);

  // Before the first reply found is null, and undefined === 0 is false, so "nothing found" waits
  // for a real empty answer. Until then the list below is simply blank.
  if (found?.length === 0 && tasks.length === 0) {
    return <AgentSearchEmpty needle={needle} bottom={bottom} onAsk={() => actions.ask(needle)} />;
  }
  // A failure takes the whole page only if no assignment matches. Here found is null too, since a
  // failed outcome carries no dialogs.
  if (failed && tasks.length === 0) {
    return (
      <AboveKeyboard bottom={bottom}>
        <LoadFailed onRetry={retry} />
      </AboveKeyboard>
    );
  }
  return (
    <LazyRowsScroll
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={DISMISS_ON_DRAG}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      {failed && (
        <RetryBanner
          message={t('agent.loadFailedTitle')}
          actionLabel={t('chat.retry')}
          onPress={retry}
          style={styles.banner}
        />
      )}
      {found && found.length > 0 && (
        <AppText style={homeStyles.group}>{t('agent.searchDialogs', { n: found.length })}</AppText>
      )}
      <LazyRows>
        {found?.map((dialog) => (
          <AgentDialogRow
            key={dialog.id}
            dialog={dialog}
            query={needle}
            now={now}
            onOpen={actions.openDialog}
            onAction={actions.onDialogAction}
          />
        ))}
      </LazyRows>
      {tasks.length > 0 && (
        <AppText style={homeStyles.group}>{t('agent.searchTasks', { n: tasks.length })}</AppText>
      )}
      <LazyRows>
        {tasks.map((task) => (
          <AgentRow
            key={task.id}
            avatar={<AssignmentAvatar plain assignment={task} />}
            onPress={() => actions.openAssignment(task)}
          >
            <Highlighted text={task.title} query={needle} style={rowStyles.title} />
            <Highlighted
              text={matchSnippet(task, needle) ?? captionOf(task, now)}
              query={needle}
              style={rowStyles.sub}
            />
          </AgentRow>
        ))}
      </LazyRows>
    </LazyRowsScroll>
  );
}

/**
 * Offers to put the fruitless query to the agent as a question. It gets the trimmed needle, so the
 * button quotes exactly the text that is sent.
 */
function AgentSearchEmpty({
  needle,
  bottom,
  onAsk,
}: {
  needle: string;
  bottom: number;
  onAsk: () => void;
}) {
  const t = useT();
  return (
    <AboveKeyboard bottom={bottom}>
      <Notice
        title={t('agent.historyEmpty')}
        text={t('agent.searchNoneHint')}
        action={{ label: t('agent.searchAsk', { q: needle }), onPress: onAsk }}
      />
    </AboveKeyboard>
  );
}

/**
 * Keeps a full-page notice clear of both the keyboard and the bottom inset. They overlap, so the
 * larger one counts, not the sum: a keyboard of 300 over an inset of 80 pads by 300, and a closed
 * one by 80.
 */
function AboveKeyboard({ bottom, children }: { bottom: number; children: ReactNode }) {
  const { height } = useAppKeyboard();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: Math.max(height.get(), bottom) }));
  return <Animated.View style={[styles.fill, aboveKeyboard]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { marginHorizontal: 16, marginTop: 8 },
});
