/*
 * Lays out the suggestions above the composer: focus cards or else recent entries on top, then
 * rows of questions or a toolbar below. Picks and dismissals are passed to the host, and no state
 * is kept here. Empty space counts as a wish to stop typing, so taps that hit no control end in
 * onDismiss. Focus items take precedence over recent ones, and the prompt library over the
 * question rows.
 */
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { AgentSuggestion, FocusItem } from '@/api/agent/starters';
import { absoluteFill } from '@/ui/tokens/shape';
import { KeyboardHideButton } from '../kit/KeyboardHideButton';
import type { Industry } from './examples';
import { FocusCards } from './FocusCards';
import { PromptLibraryPill } from './PromptLibraryPill';
import { QuestionRows } from './QuestionRows';
import type { RecentEntry } from './recentEntries';
import { RecentList } from './RecentList';

type Props = {
  suggestions: readonly AgentSuggestion[];
  loading?: boolean;
  industry: Industry;
  onPick: (text: string) => void;
  focus?: readonly FocusItem[];
  focusTitle?: string;
  /** Shown where there are no focus items. */
  recent?: readonly RecentEntry[];
  /**
   * Without this handler the recent entries are not shown at all, even if some are given.
   */
  onOpenRecent?: (entry: RecentEntry) => void;
  /** Offers the prompt library in place of the question rows. */
  onLibrary?: () => void;
  keyboardButton?: boolean;
  /** Hides the keyboard by default; a browser has none to tell of, so its host ends the typing here. */
  onDismiss?: () => void;
};

/**
 * Built once, outside the component, so that renders share the same animation settings.
 */
const APPEAR = FadeIn.duration(220);
const hideKeyboard = () => Keyboard.dismiss();

/** What is offered above the composer while somebody types. */
export function AgentFocusExamples(props: Props) {
  const { focus = [], recent = [], onOpenRecent, onPick, onLibrary, keyboardButton } = props;
  const { suggestions, industry, loading, onDismiss = hideKeyboard } = props;
  const hasFocus = focus.length > 0;
  // May end up false or undefined, in which case the scroll view is left out and the backdrop
  // takes the taps in that space.
  const upper = hasFocus ? (
    <FocusCards items={focus} onPick={onPick} title={props.focusTitle} />
  ) : (
    recent.length > 0 && onOpenRecent && <RecentList entries={recent} onOpen={onOpenRecent} />
  );

  // The first Pressable lies behind everything and catches taps on empty space. The scroll view
  // covers it, so its content is wrapped in a second one. Taps persist in the scroll view, so that
  // a card reacts at once while the keyboard is up instead of the first tap only closing it. The
  // key changes when focus cards replace the recent list or the other way round, which mounts the
  // view anew and plays the fade again.
  return (
    <View style={styles.column}>
      <Pressable aria-hidden tabIndex={-1} onPress={onDismiss} style={absoluteFill} />
      {upper && (
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="always"
          contentContainerStyle={styles.grow}
        >
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={onDismiss}
            style={hasFocus ? styles.centred : styles.column}
          >
            <Animated.View key={String(hasFocus)} entering={APPEAR}>
              {upper}
            </Animated.View>
          </Pressable>
        </ScrollView>
      )}
      {!onLibrary && (
        <QuestionRows {...{ suggestions, industry, loading, onPick }} single={hasFocus} />
      )}
      {(onLibrary || keyboardButton) && (
        <View style={styles.toolbar}>
          {onLibrary && <PromptLibraryPill onPress={onLibrary} />}
          {keyboardButton && <KeyboardHideButton onPress={onDismiss} style={styles.last} />}
        </View>
      )}
    </View>
  );
}

/**
 * With box-none the toolbar's own empty space lets taps through to the backdrop, while its buttons
 * still work. The automatic margin keeps the keyboard button at the far end, with or without the
 * library pill beside it.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, justifyContent: 'flex-end' },
  centred: { flexGrow: 1, justifyContent: 'center' },
  grow: { flexGrow: 1 },
  toolbar: {
    flexDirection: 'row',
    paddingHorizontal: 16,
    paddingVertical: 10,
    pointerEvents: 'box-none',
  },
  last: { marginLeft: 'auto' },
});
