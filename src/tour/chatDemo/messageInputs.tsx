/*
 * Draws the two places where the demo appears to type: the prompt row for the first question and
 * the composer for the PDF request. Neither takes real input; both read the shared demo state,
 * derive a few progress values from it and feed them to animated styles. The letters themselves
 * come from TypingLine, which gets the same state and the name of the progress to follow.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { range } from '@/lib/easing';
import { PlusIcon, SendIcon } from '@/ui/icons/icons';
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { pose } from '../scene/pose';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import AdaptiveGlassSurface from './AdaptiveGlassSurface';
import type { AiChatDemoState } from './aiChatDemoTimeline';
import { TypingLine } from './TypingLine';

type Props = { state: Readable<AiChatDemoState> };

/**
 * Created once for the module, because a component made during a render would be a new type each
 * time and remount the icon.
 */
const MicIcon = lineIcon(
  'M9 6a3 3 0 0 1 6 0v5a3 3 0 0 1-6 0zM5.5 11.5a6.5 6.5 0 0 0 13 0M12 18v3',
  { size: 20, color: '#FFFFFF', strokeWidth: 1.8 },
);

/** The field in which the first question is typed. */
export function PromptRow({ state }: Props) {
  const t = useT();
  const shown = useDerivedValue(() => state.get().prompt);
  const sent = useDerivedValue(() => state.get().questionSend);
  // Two movements add up: the row rises 14 to its place as it appears, and sending lifts it 8
  // more. Once it is sent and faded out, y is 14 - 8 = 6, so it sinks a little while it goes.
  const row = useAnimatedStyle(() =>
    pose({ opacity: shown.get(), y: 14 * (1 - shown.get()) - 8 * sent.get() }),
  );
  // The button dips to 0.92 by 28% of the sending, overshoots to 1.03 at 62% and ends at 1, so
  // nothing is left to reset.
  const press = useAnimatedStyle(() =>
    pose({ scale: interpolate(sent.get(), [0, 0.28, 0.62, 1], [1, 0.92, 1.03, 1]) }),
  );
  return (
    <Animated.View style={[styles.promptRow, row]}>
      <View style={styles.promptField}>
        <TypingLine state={state} by="questionTyping" text={t('help.aiChatDemoQuestion')} />
      </View>
      <Animated.View style={[styles.button, press]}>
        <SendIcon />
      </Animated.View>
    </Animated.View>
  );
}

/** The bar under the conversation, in which the PDF is asked for. */
export function DemoComposer({ state }: Props) {
  const t = useT();
  // Full after the first 3.5% of the typing, so the placeholder is gone almost as soon as letters
  // appear. Sending multiplies it back to 0, which brings the placeholder and the microphone back.
  const filled = useDerivedValue(
    () => range(state.get().pdfTyping, 0, 0.035) * (1 - state.get().pdfSend),
  );
  // This opacity and the next add up to 1, so each pair of layers crossfades in place. Both pairs
  // share the two styles, which keeps the icon in step with the text.
  const whileEmpty = useAnimatedStyle(() => ({ opacity: 1 - filled.get() }));
  const whileFilled = useAnimatedStyle(() => ({ opacity: filled.get() }));
  return (
    <AdaptiveGlassSurface intensity={76} tintColor="rgba(68,82,255,0.1)" style={styles.composer}>
      <View style={styles.plus}>
        <PlusIcon color={colors.textTertiary} strokeWidth={1.7} />
      </View>
      <View style={styles.textArea}>
        <Animated.View style={[styles.textLayer, whileEmpty]}>
          <SceneText numberOfLines={1} style={styles.placeholder}>
            {t('help.aiChatDemoPlaceholder')}
          </SceneText>
        </Animated.View>
        <Animated.View style={[styles.textLayer, whileFilled]}>
          <TypingLine state={state} by="pdfTyping" text={t('help.aiChatDemoPdfRequest')} />
        </Animated.View>
      </View>
      <View style={styles.button}>
        <Animated.View style={[styles.iconLayer, whileEmpty]}>
          <MicIcon />
        </Animated.View>
        <Animated.View style={[styles.iconLayer, whileFilled]}>
          <SendIcon />
        </Animated.View>
      </View>
    </AdaptiveGlassSurface>
  );
}

/**
 * `as const` keeps the literal types; as plain strings these values wouldn't fit the style types
 * once spread below.
 */
const row = { position: 'absolute', flexDirection: 'row', alignItems: 'center' } as const;

const styles = StyleSheet.create({
  promptRow: { ...row, top: 322, left: 5, width: 388, gap: 10 },
  promptField: {
    flex: 1,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.42)',
    boxShadow: '0 0 0 1px rgba(18, 23, 43, 0.06)',
  },
  button: {
    ...disc(44),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brand,
  },
  composer: {
    ...row,
    left: 0,
    right: 0,
    bottom: 4,
    height: 58,
    gap: 9,
    paddingLeft: 15,
    paddingRight: 6,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.64)',
    boxShadow: '0 2px 6px rgba(52, 56, 128, 0.1)',
  },
  plus: { width: 20 },
  textArea: { flex: 1, height: 46 },
  textLayer: { ...absoluteFill, justifyContent: 'center' },
  placeholder: { color: colors.textTertiary },
  iconLayer: { position: 'absolute' },
});
