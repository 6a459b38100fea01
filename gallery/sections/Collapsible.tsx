/*
 * Shows the collapsible in its motions, each in a card that opens and closes by its head. The
 * lines inside can be pressed to add another, which shows how an open block takes content that
 * grows. One card also prints what is reported at the end of a motion.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Collapsible } from '@/ui/motion/Collapsible';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { State, States } from '../States';

export default function CollapsibleSection() {
  return (
    <States>
      <State name="height">
        <Block lines={6} />
      </State>
      <State name="height, slowly enough to see the soft edge">
        <Block lines={6} duration={6000} />
      </State>
      <State name="reveal, preloaded">
        <Block lines={3} motion="reveal" preload />
      </State>
      <State name="measured">
        <Block lines={20} measured />
      </State>
    </States>
  );
}

type BlockProps = {
  lines: number;
  /**
   * Motion, preload and duration go to the collapsible untouched; the other two are used by the
   * block itself.
   */
  motion?: 'height' | 'reveal';
  preload?: boolean;
  duration?: number;
  measured?: boolean;
};

function Block({ lines, measured, ...motion }: BlockProps) {
  const [open, setOpen] = useState(false);
  // Added lines outlast closing, as the count is kept here and not in the content: three lines
  // pressed once are four on the next opening.
  const [more, setMore] = useState(0);
  // Stays empty, and so hidden, until a measured block ends its first motion.
  const [report, setReport] = useState('');
  return (
    <View style={styles.card}>
      <Pressable style={styles.head} onPress={() => setOpen(!open)}>
        <AppText>Толук талдоо</AppText>
        <DisclosureChevron open={open} />
      </Pressable>
      <Collapsible
        {...motion}
        open={open}
        surface={colors.card}
        onMotionEnd={measured ? (end) => setReport(JSON.stringify(end)) : undefined}
      >
        {Array.from({ length: lines + more }, (_, index) => (
          <AppText key={index} onPress={() => setMore(more + 1)}>
            {index + 1}. Кечээ кирешеңиз өткөн жумадагыдан 12 пайызга көбөйдү.
          </AppText>
        ))}
      </Collapsible>
      {report !== '' && <AppText testID="report">{report}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, padding: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: 8 },
});
