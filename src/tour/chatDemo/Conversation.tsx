/*
 * Lays out the chat as absolutely placed messages whose appearance is driven by the shared state,
 * not by mounting: all of them are in the tree from the start. `historyShift` then moves the older
 * messages up to make room for the PDF request, the reply and the file.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { pose } from '../scene/pose';
import { Reveal } from '../scene/Reveal';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import type { AiChatDemoState } from './aiChatDemoTimeline';
import { AnalysisCard } from './AnalysisCard';
import { Answer } from './Answer';
import { FileCard } from './FileCard';
import { DemoComposer } from './messageInputs';

type Props = { state: Readable<AiChatDemoState>; time: Readable<number> };

/** Everything that follows the sent question, each message at its own place on the canvas. */
export function Conversation({ state, time }: Props) {
  const t = useT();
  // One value drives the question's exit, the answer's scroll and the fading of the answer's
  // heading, which keeps the three in step.
  const shift = useDerivedValue(() => state.get().historyShift);
  // Carries the answer from its top of 124 to 53 at half the shift and to -18 at the end.
  const scrolled = useAnimatedStyle(() => pose({ y: -142 * shift.get() }));
  // The analysis card and the answer share the top of 124, so the timeline has to take the first
  // away before it shows the second.
  return (
    <Reveal state={state} by="chat" from={{ y: 20, scale: 0.985 }} style={absoluteFill}>
      <Reveal
        state={state}
        by="questionBubble"
        from={{ y: 12 }}
        leave={shift}
        to={{ y: -92 }}
        style={[styles.row, { top: 20 }]}
      >
        <Bubble text={t('help.aiChatDemoQuestion')} />
      </Reveal>
      <Reveal state={state} by="analysis" from={{ y: 12 }} style={[styles.row, { top: 124 }]}>
        <AnalysisCard state={state} time={time} />
      </Reveal>
      <Animated.View style={[styles.row, { top: 124 }, scrolled]}>
        <Answer state={state} shift={shift} />
      </Animated.View>
      <Reveal
        state={state}
        by="pdfBubble"
        from={{ y: 15, scale: 0.97 }}
        style={[styles.row, { top: 246 }]}
      >
        <Bubble text={t('help.aiChatDemoPdfRequest')} />
      </Reveal>
      <Reveal state={state} by="pdfReply" from={{ y: 12 }} style={[styles.row, { top: 307 }]}>
        <SceneText style={styles.message}>{t('help.aiChatDemoReady')}</SceneText>
      </Reveal>
      <Reveal
        state={state}
        by="file"
        from={{ y: 20, scale: 0.96 }}
        style={[styles.row, { top: 344 }]}
      >
        <FileCard />
      </Reveal>
      <DemoComposer state={state} />
    </Reveal>
  );
}

/**
 * A message from the user: aligned right, as wide as its text up to 322, with the top right corner
 * less rounded than the others.
 */
function Bubble({ text }: { text: string }) {
  return (
    <View style={styles.bubble}>
      <SceneText style={styles.message}>{text}</SceneText>
    </View>
  );
}

/**
 * Rows are absolute, so a longer text pushes nothing down. The PDF request with one line ends at
 * 246 + 22 + 20 = 288, before the reply at 307; a second line would end at 308 and touch it. The
 * question has room for four lines, ending at 122.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0 },
  bubble: {
    alignSelf: 'flex-end',
    maxWidth: 322,
    paddingHorizontal: 14,
    paddingVertical: 11,
    borderRadius: 18,
    borderTopRightRadius: 6,
    backgroundColor: colors.brandSoft,
  },
  message: { fontSize: 15, lineHeight: 20 },
});
