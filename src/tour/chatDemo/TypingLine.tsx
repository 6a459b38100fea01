/*
 * Shows the first part of a text, as long as one progress value of the demo state allows, with a
 * caret after it while the typing is under way. The derived value turns the progress into a whole
 * number of letters, the component renders that slice, and each change of content size scrolls the
 * end back into view.
 */
import { useRef, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { colors } from '@/ui/tokens/colors';
import { useMirroredValue, type Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import type { AiChatDemoState } from './aiChatDemoTimeline';

type Props = {
  state: Readable<AiChatDemoState>;
  by: 'questionTyping' | 'pdfTyping';
  text: string;
};

/** One line that types itself out, and keeps its end in view once it is wider than the field. */
export function TypingLine({ state, by, text }: Props) {
  const { length } = text;
  // Rounding down holds the last letter back until the progress reaches 1: with 21 letters, 0.5
  // gives 10 and 0.99 gives 20.
  const typed = useMirroredValue(useDerivedValue(() => Math.floor(state.get()[by] * length)));
  const viewport = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <ScrollView
      ref={viewport}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.line}
      onContentSizeChange={() => viewport.current?.scrollToEnd({ animated: false })}
    >
      <SceneText style={styles.text}>{text.slice(0, typed)}</SceneText>
      {typed > 0 && typed < length && <View style={styles.caret} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center' },
  text: { fontSize: 15, lineHeight: 20 },
  caret: { width: 3, height: 17, marginLeft: 1, borderRadius: 1, backgroundColor: colors.brand },
});
