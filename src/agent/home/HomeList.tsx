/*
 * Lays out the home's scrolling body: assignments on top, then the dialog history, then starter
 * cards when there are no conversations of the user's own. One scroll handler feeds both the
 * number of mounted rows and the collapsed state, which the parent holds and shares with the
 * header. Taps leave through `actions`, and `onRetry` doubles as the sign that one list is
 * missing.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import type { AgentDialog } from '@/api/agent/dialog';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { useMountedRows } from '@/ui/lists/useMountedRows';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { AGENT_ICONS, AgentIcon } from '../kit/AgentIcon';
import { homeStyles } from '../kit/rowStyles';
import { focusItems } from '../starters/examples';
import { FocusCards } from '../starters/FocusCards';
import type { DialogListState } from '../stores/dialogList';
import { isServiceDialog } from '../stores/serviceDialogs';
import { DialogGroups } from './history/DialogGroups';
import type { HomeActions } from './homeActions';
import { AssignmentNews } from './rings/AssignmentNews';
import { AssignmentExamples, AssignmentRings } from './rings/AssignmentRings';
import type { Starters } from './useStarters';

/**
 * Both lists are present here. The parent passes an empty array for one that failed, so emptiness
 * alone doesn't prove that there is nothing.
 */
export type HomeLists = { assignments: Assignment[]; dialogs: AgentDialog[] };

/**
 * The comparison is strict: an offset of 100 still counts as expanded, 101 as collapsed.
 */
const COLLAPSE_OFFSET = 100;
/**
 * Added to the tab bar's clearance so that the last row can scroll out from under the composer.
 */
const COMPOSER_ROOM = 76;

/** Whether the rings have scrolled away, and the way back to them. */
export function useCollapsingList() {
  const view = useRef<ComponentRef<typeof ScrollView> | null>(null);
  const [collapsed, setCollapsed] = useState(false);
  return {
    collapsed,
    // Used as the scroll view's ref, so it receives null on unmount, and `toTop` then does
    // nothing.
    attach: (mounted: typeof view.current) => void (view.current = mounted),
    // Runs on each scroll event, but React skips the update while the boolean stays the same.
    onOffset: (offset: number) => setCollapsed(offset > COLLAPSE_OFFSET),
    // Doesn't touch `collapsed`; the scroll events on the way up clear it.
    toTop: () => view.current?.scrollTo({ y: 0 }),
    /** The list is about to unmount, and will come back at its top. */
    reset: () => setCollapsed(false),
  };
}

type Props = HomeLists & {
  jobs: DialogListState['jobs'];
  starters: Starters;
  actions: HomeActions;
  scroll: ReturnType<typeof useCollapsingList>;
  onSearch: () => void;
  /** Set while one of the lists can't be loaded. */
  onRetry?: () => void;
};

export function HomeList({
  assignments,
  dialogs,
  jobs,
  starters,
  actions,
  scroll,
  onSearch,
  onRetry,
}: Props) {
  const t = useT();
  // One time is handed to the rings, the news and the history, so they agree on what "now" is.
  const now = useMinute();
  const { attach, onOffset } = scroll;
  // Limits how many dialogs the groups below mount. It has to see the scroll events to let that
  // number grow.
  const mounted = useMountedRows(dialogs.length);
  const paddingBottom = useTabBarClearance() + COMPOSER_ROOM;

  // While `onRetry` is set, the examples and starter cards are held back, since the missing list
  // may not be empty. `every` is true for an empty array, so the cards show with no dialogs as
  // well as with service dialogs only.
  return (
    <ScrollView
      ref={attach}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={32}
      onScroll={(event) => {
        mounted.onScroll(event);
        onOffset(event.nativeEvent.contentOffset.y);
      }}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      {onRetry && (
        <RetryBanner
          message={t('agent.loadFailedTitle')}
          actionLabel={t('chat.retry')}
          onPress={onRetry}
          style={styles.banner}
        />
      )}
      {assignments.length === 0 ? (
        !onRetry && <AssignmentExamples watch={starters.watch} onPick={actions.draft} />
      ) : (
        <>
          <AssignmentRings
            assignments={assignments}
            now={now}
            onOpen={actions.openAssignment}
            onAction={actions.runRingAction}
          />
          <AssignmentNews assignments={assignments} now={now} onOpen={actions.openAssignment} />
        </>
      )}
      <View style={styles.section}>
        <AppText role="heading" style={homeStyles.section}>
          {t('agent.historyTitle')}
        </AppText>
        <TapTarget aria-label={t('agent.historySearch')} onPress={onSearch} style={styles.search}>
          <AgentIcon path={AGENT_ICONS.search} color={colors.textSecondary} />
        </TapTarget>
      </View>
      <DialogGroups {...{ dialogs, jobs, now, actions }} count={mounted.count} />
      {!onRetry && dialogs.every(isServiceDialog) && (
        <StarterCards starters={starters} actions={actions} />
      )}
    </ScrollView>
  );
}

function StarterCards({ starters, actions }: Pick<Props, 'starters' | 'actions'>) {
  const t = useT();
  const { cards, fromService } = focusItems(starters.focus, starters.suggestions);
  // Stands in when there are no cards. The kind 'question' means that a tap asks at once.
  const builtIn = [t('agent.exRevenue'), t('agent.exPeak')].map(
    (question) => ({ question, caption: '', kind: 'question' }) as const,
  );
  // A question is sent as it is, whereas an assignment's text goes to the draft action instead of
  // being asked.
  return (
    <FocusCards
      items={cards.length > 0 ? cards : builtIn}
      title={fromService ? undefined : t('agent.askExamplesTitle')}
      onPick={(text, kind) => (kind === 'assignment' ? actions.draft(text) : actions.ask(text))}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  banner: { marginHorizontal: 16, marginTop: 8 },
  section: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  search: { width: 54, height: 44, paddingTop: 12, alignItems: 'center', justifyContent: 'center' },
});
