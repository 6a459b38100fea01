import { useRef, type ComponentRef, type ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useComposerTail } from '../../chat/scroll/useComposerTail';
import { Composer } from '../../composer/Composer';
import { ComposerFog } from '../../composer/ComposerFog';
import { useT } from '../../i18n/translate';
import { COMPOSER_SCREEN_OFFSET } from '../../ui/screen/layoutOffsets';
import type { WidgetChatState } from '../widgetJob/widgetChatState';

export type WidgetChatHandle = { openVersions: () => void };

type Props = {
  isNew: boolean;
  phase: WidgetChatState['phase'];
  inSheet?: boolean;
  onSend: (text: string) => void;
  children: ReactNode;
};

/** The scrolling conversation and the composer, shared by the live and the scripted widget chat. */
export function WidgetChatLayout({ isNew, phase, inSheet = false, onSend, children }: Props) {
  const t = useT();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { tailStyle, onComposerHeight } = useComposerTail(COMPOSER_SCREEN_OFFSET, 38);
  return (
    <View style={styles.fill}>
      <ScrollView
        ref={scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onTouchStart={Keyboard.dismiss}
        onContentSizeChange={() => {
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
