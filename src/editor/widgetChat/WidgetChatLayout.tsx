/*
 * Stacks the scrolling turns above the message composer and keeps the two in step. Growing content
 * scrolls into view once a turn has begun, the composer reports its height for the space at the
 * end of the list, and a failed request goes back into the draft. Which turns appear and what
 * sending does is up to the caller.
 */
import {
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Composer } from '@/composer/Composer';
import { ComposerFog } from '@/composer/ComposerFog';
import { createMessageDraft } from '@/composer/message/messageDraft';
import { useComposerTail } from '@/conversation/scroll/useComposerTail';
import { useT } from '@/i18n/translate';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import type { WidgetChatState } from '../widgetJob/widgetChatState';

export type WidgetChatHandle = { openVersions: () => void };

type Props = {
  isNew: boolean;
  phase: WidgetChatState['phase'];
  /** Returns to the composer when the phase turns to "error". */
  request?: string;
  inSheet?: boolean;
  onSend: (text: string) => void;
  children: ReactNode;
};

/** The scrolling conversation and the composer, shared by the live and the scripted widget chat. */
export function WidgetChatLayout(props: Props) {
  const { isNew, phase, request = '', inSheet = false, onSend, children } = props;
  const t = useT();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  // On a full screen this tail keeps the last turn clear of the composer. In a sheet the composer
  // is docked and a fixed tail of 16 is used instead.
  const { tailStyle, onComposerHeight } = useComposerTail(COMPOSER_SCREEN_OFFSET, 38);
  // One draft per mount, so unsent text survives re-renders and the effect below can write to the
  // same draft the composer shows.
  const [draft] = useState(() => createMessageDraft());
  // An effect event reads the latest request without making it a dependency, so a request that
  // changes during the error phase isn't handed back a second time.
  const returnRequest = useEffectEvent(() =>
    draft.giveBackStopped({ text: request, attachments: [], quote: null }),
  );
  // Fires on the change into error. A retry that passes through thinking changes the phase again,
  // so a second failure returns its text too.
  useEffect(() => {
    if (phase === 'error') returnRequest();
  }, [phase]);
  // Only thinking disables the composer, so a message can still be typed while a creation awaits
  // confirmation or after an error.
  return (
    <View style={styles.fill}>
      <ScrollView
        ref={scroll}
        tabIndex={0}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onTouchStart={Keyboard.dismiss}
        onContentSizeChange={() => {
          // In idle the list stays where the reader left it, even when the preview or suggestions
          // load and grow.
          if (phase !== 'idle') scroll.current?.scrollToEnd({ animated: true });
        }}
      >
        {children}
        {inSheet ? <View style={styles.sheetTail} /> : <Animated.View style={tailStyle} />}
      </ScrollView>
      {!inSheet && <ComposerFog height={COMPOSER_SCREEN_OFFSET + 90} />}
      <Composer
        docked={inSheet}
        attachmentsEnabled={false}
        disabled={phase === 'thinking'}
        placeholder={t(
          isNew ? 'editor.createComposerPlaceholder' : 'editor.editComposerPlaceholder',
        )}
        busyPlaceholder={t('editor.inputThinking')}
        draft={draft}
        onHeight={onComposerHeight}
        onSend={(text) => onSend(text)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 14, paddingHorizontal: 16, paddingTop: 12 },
  sheetTail: { height: 16 },
});
