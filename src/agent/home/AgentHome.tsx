/*
 * Joins the two lists, the search, the typing suggestions and the composer into one screen. The
 * stores supply the lists, from which `renderBody` picks a skeleton, a failure notice, search
 * results, the list or a welcome. Typing fades that body out and lays suggestions over it, and
 * picked texts go into the shared home draft that the composer shows. List rows and sheets are
 * driven through one `actions` object.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeOut, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Composer } from '@/composer/Composer';
import { ComposerFog } from '@/composer/ComposerFog';
import { useComposerTail } from '@/conversation/scroll/useComposerTail';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import type { ChatTenant } from '@/session/chatTenant';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { useComposerTabOffset, useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { emptyCenterGrow } from '@/ui/tokens/textStyles';
import { LoadFailed } from '../kit/Notice';
import { PromptLibrarySheet } from '../library/PromptLibrarySheet';
import { AgentWelcome } from '../starters/AgentWelcome';
import { agentDraft, useRestoredDrafts } from '../stores/agentDrafts';
import { useAssignmentList } from '../stores/assignments';
import { useDialogList } from '../stores/dialogList';
import { useAgentHomeSync } from '../stores/homeSync';
import {
  isPromptLibraryShown,
  refreshPromptLibrary,
  usePromptLibrary,
} from '../stores/promptLibrary';
import { FocusLayer } from './FocusLayer';
import { SearchHeader } from './history/SearchHeader';
import { SearchResults } from './history/SearchResults';
import { homeActions, type HomeSheet } from './homeActions';
import { HomeHeader } from './HomeHeader';
import { HomeList, useCollapsingList } from './HomeList';
import { HomeSkeleton } from './HomeSkeleton';
import { HoldMenuHost } from './sheets/HoldMenuHost';
import { HomeSheets } from './sheets/HomeSheets';
import { useHomeIntents } from './useHomeIntents';
import { useStarters } from './useStarters';
import { useTyping } from './useTyping';

const FADE_OUT = FadeOut.duration(180);

/** Assignments and dialogs, and the composer that starts a new one. */
export function AgentHome({ tenant, active }: { tenant: ChatTenant; active: boolean }) {
  const t = useT();
  const { orgId } = tenant;
  const assignments = useAssignmentList(orgId);
  const { dialogs, jobs, failed } = useDialogList(orgId);
  const { refresh, assignmentsFailed, offline } = useAgentHomeSync(orgId, active);
  const starters = useStarters(tenant, active);
  const library = usePromptLibrary(tenant, active);
  useHomeIntents(tenant, active);

  // Null means no search is open; an empty string is an open search with nothing typed yet.
  const [query, setQuery] = useState<string | null>(null);
  const [sheet, setSheet] = useState<HomeSheet | null>(null);
  const [libraryOpen, setLibraryOpen] = useState(false);
  const [retrying, setRetrying] = useState(false);
  useRestoredDrafts(tenant);
  // The draft under the null id belongs to the home. Suggestions and library prompts are written
  // into it, and a dialog screen that closes before its dialog exists gives its text back to it.
  const draft = agentDraft(tenant, null);
  const typing = useTyping(active);
  // Shared by the header and the list: the list reports its offset, and the header reads
  // `collapsed` and calls `toTop`.
  const list = useCollapsingList();
  const bottomOffset = useComposerTabOffset();
  const clearance = useTabBarClearance();
  const { tailStyle, onComposerHeight } = useComposerTail(bottomOffset, 0);
  // React Compiler doesn't cache this call: every letter typed would render all rows.
  const [actions] = useState(() => homeActions(orgId, setSheet));

  // A list that is already there doesn't count as failed when a later refresh fails. With
  // assignments present and dialogs missing, only the dialogs' failure matters.
  const loadFailed = (!assignments && assignmentsFailed) || (!dialogs && failed);
  // Waits until each list has arrived or failed. Showing the first one early would make the other
  // look empty while it is still loading.
  const isSettled = (assignments || assignmentsFailed) && (dialogs || failed);
  // A list that can't be had doesn't take the other one with it.
  const lists =
    isSettled && (assignments || dialogs)
      ? { assignments: assignments ?? [], dialogs: dialogs ?? [] }
      : null;
  // Suggestions need the lists for their recent entries, and a search has its own body, so typing
  // alone isn't enough.
  const focusMode = typing.isTyping && query === null && lists !== null;
  // In a browser the suggestions outlast the keyboard, and the back key would then close the client.
  useBackKey(focusMode, typing.stop);
  // The body stays mounted under the suggestions and only fades, so it is still there, scrolled as
  // before, when typing ends.
  const bodyStyle = useAnimatedStyle(() => ({
    opacity: withTiming(focusMode ? 0 : 1, { duration: focusMode ? 140 : 240 }),
  }));

  // Serves both the full notice and the list's banner. `retrying` drops back only once the refresh
  // has resolved, which keeps the notice busy until then.
  function retry() {
    setRetrying(true);
    void refresh().then(() => setRetrying(false));
  }

  // The order matters: lists that aren't settled come before a search, and a search before the
  // check for emptiness, so an open search keeps its results view even with nothing to search.
  function renderBody() {
    if (!lists)
      return loadFailed ? <LoadFailed onRetry={retry} busy={retrying} /> : <HomeSkeleton />;
    if (query !== null)
      return <SearchResults {...lists} {...{ orgId, query, actions }} bottom={clearance} />;
    if (lists.assignments.length + lists.dialogs.length > 0) {
      // Opening a search unmounts the list. Without the reset the header would still be collapsed
      // when the list comes back at its top.
      const onSearch = () => {
        list.reset();
        setQuery('');
      };
      return (
        <HomeList
          {...lists}
          {...{ jobs, starters, actions, onSearch }}
          scroll={list}
          onRetry={loadFailed ? retry : undefined}
        />
      );
    }
    // One list came back empty and the other failed, for example no dialogs and unknown
    // assignments. A welcome here would claim that there is nothing yet.
    if (loadFailed) return <LoadFailed onRetry={retry} busy={retrying} />;
    // The padding adds 60 to the tab bar's clearance, so the end of the welcome can scroll clear
    // of the composer.
    return (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[emptyCenterGrow, { paddingTop: 16, paddingBottom: clearance + 60 }]}
      >
        <AgentWelcome {...starters} onExample={actions.draft} onTemplate={actions.draft} />
      </ScrollView>
    );
  }

  return (
    <View style={styles.screen}>
      {query === null ? (
        <HomeHeader
          {...{ orgId, active, lists, loadFailed, offline }}
          collapsed={list.collapsed}
          onToTop={list.toTop}
        />
      ) : (
        <SearchHeader
          query={query}
          onChange={setQuery}
          onCancel={() => {
            Keyboard.dismiss();
            setQuery(null);
          }}
        />
      )}
      <View style={styles.fill}>
        <Animated.View {...(focusMode && inertProps)} style={[styles.fill, bodyStyle]}>
          {renderBody()}
        </Animated.View>
        {focusMode && (
          <Animated.View exiting={FADE_OUT} style={styles.focusLayer}>
            <FocusLayer
              {...lists}
              starters={starters}
              actions={actions}
              onPick={(text) => {
                // The text is put in the draft first, then the field is asked to take the focus
                // for editing.
                draft.suggest(text);
                typing.focus();
              }}
              onDismiss={typing.stop}
              onLibrary={isPromptLibraryShown(library) ? () => setLibraryOpen(true) : undefined}
            />
            <Animated.View style={tailStyle} />
          </Animated.View>
        )}
      </View>
      <ComposerFog height={focusMode ? clearance : 236} />
      {lists && (
        // Only hidden during a search: mounted again, it would take the focus.
        <View style={[styles.overlay, query !== null && styles.hidden]}>
          <Composer
            tone="white"
            active={active && query === null}
            bottomOffset={bottomOffset}
            placeholder={t('agent.composerPlaceholder')}
            draft={draft}
            onInputFocus={typing.start}
            focusRequest={typing.focusRequest}
            focusOnNative
            onHeight={onComposerHeight}
            onSend={(question, attachments) => actions.ask(question, attachments)}
          />
        </View>
      )}
      <HoldMenuHost />
      <HomeSheets tenant={tenant} sheet={sheet} onClose={() => setSheet(null)} />
      <PromptLibrarySheet
        visible={libraryOpen}
        state={library}
        onPick={(text) => {
          // Focus isn't requested here but in `onDismissed`, so the field gets it only after the
          // sheet has gone. Closing without a pick ends there too.
          draft.suggest(text);
          setLibraryOpen(false);
        }}
        onClose={() => setLibraryOpen(false)}
        onRetry={() => void refreshPromptLibrary(tenant)}
        onDismissed={typing.focus}
      />
    </View>
  );
}

/**
 * The overlay fills the screen, and 'box-none' lets touches beside the composer through to the
 * list. `hidden` takes the composer out of the layout without unmounting it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  fill: { flex: 1 },
  overlay: { ...absoluteFill, pointerEvents: 'box-none' },
  hidden: { display: 'none' },
  focusLayer: { ...absoluteFill, backgroundColor: colors.bg },
});
