import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { range } from '@/lib/easing';
import { SendIcon } from '@/ui/icons/icons';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { Reveal } from '../scene/Reveal';
import { useMirroredValue, type Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import { glassCard, MiniLogo } from './glassCard';
import type { WidgetDemoState } from './widgetDemoTimeline';

/** On the canvas; the logo core lands here. */
export const PROMPT_LOGO_CENTER = { x: 47, y: 105 };

type Props = { state: Readable<WidgetDemoState> };

export function PromptCard({ state }: Props) {
  const t = useT();
  const head = useAnimatedStyle(() => ({ opacity: 1 - range(state.get().handoffCore, 0, 0.16) }));
  const prompt =
    t('help.widgetDemoPromptLead') +
    t('help.widgetDemoPromptAccent') +
    t('help.widgetDemoPromptTail');
  return (
    <Reveal state={state} by="input" from={{ y: 26, scale: 0.78 }} style={styles.card}>
      <Animated.View style={[styles.head, head]}>
        <MiniLogo />
        <SceneText style={styles.label}>{t('trn.widget.new')}</SceneText>
        <View style={styles.send}>
          <SendIcon size={20} />
        </View>
      </Animated.View>
      <TypingPrompt text={prompt} state={state} />
    </Reveal>
  );
}

/**
 * The untyped rest is laid out but transparent, so lines never reflow. Characters appear at once, halfway through
 * their slot: Android can't animate the opacity of nested text.
 */
function TypingPrompt({ text, state }: Props & { text: string }) {
  const characters = [...text];
  const { length } = characters;
  const typed = useMirroredValue(useDerivedValue(() => Math.round(state.get().typing * length)));
  return (
    <SceneText style={styles.prompt}>
      {characters.slice(0, typed).join('')}
      <Text style={styles.untyped}>{characters.slice(typed).join('')}</Text>
    </SceneText>
  );
}

const styles = StyleSheet.create({
  card: {
    ...glassCard,
    top: 63,
    left: 6,
    width: 370,
    minHeight: 164,
    borderRadius: 40,
    paddingHorizontal: 24,
    paddingTop: 25,
    paddingBottom: 22,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 18 },
  label: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 14 },
  send: { ...disc(34), alignItems: 'center', justifyContent: 'center', backgroundColor: '#4B4CF2' },
  prompt: {
    fontFamily: fonts.bodyMedium,
    fontSize: 25,
    lineHeight: 29.5,
    letterSpacing: -0.65,
    color: '#151A31',
  },
  // Not `transparent`: that is the colour 0, which Android's text spans may read as no colour at all.
  untyped: { color: 'rgba(21, 26, 49, 0)' },
});
