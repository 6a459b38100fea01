import type { ReactNode } from 'react';
import { StyleSheet, View, type DimensionValue } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';

type Variant = 'chart' | 'metrics' | 'rows';

/** The skeleton variants of a feed, repeated from the top. */
export const WIDGET_SKELETONS = [
  { height: 260, variant: 'chart' },
  { height: 140, variant: 'metrics' },
  { height: 190, variant: 'rows' },
] as const satisfies readonly { height: number; variant: Variant }[];

/** A card lower than this has room for two figures and nothing else. */
const LOWEST_DETAILED = 180;
const BARS = [35, 48, 43, 60, 54, 67, 76, 71, 84, 91, 86, 100];

const PULSE: Motion = {
  frames: [
    { at: 0, opacity: 0.7 },
    { at: 0.5, opacity: 1 },
    { at: 1, opacity: 0.7 },
  ],
  ms: 1_800,
  curve: 'in-out',
  endless: true,
};

type Props = { height: number; variant?: Variant };

/** A widget's loading placeholder. */
export function WidgetSkeleton({ height, variant = 'chart' }: Props) {
  const reducedMotion = useReducedMotionSetting();
  const onShow = useSceneActive();
  const kind = height < LOWEST_DETAILED ? 'metrics' : variant;
  return (
    <View aria-hidden testID={`widget-skeleton-${kind}`} style={[styles.card, { height }]}>
      <MovingView motion={PULSE} paused={reducedMotion || !onShow} style={styles.body}>
        {kind === 'metrics' && <Metrics />}
        {kind === 'chart' && <Chart />}
        {kind === 'rows' && <Rows />}
      </MovingView>
    </View>
  );
}

function Metrics() {
  return (
    <View style={styles.columns}>
      {[null, styles.divided].map((divided, place) => (
        <View key={place} style={[styles.column, divided]}>
          <Bone width="65%" />
          <Bone width="85%" height={27} />
          <Bone width="45%" height={9} />
        </View>
      ))}
    </View>
  );
}

function Chart() {
  return (
    <>
      <Heading />
      <View style={styles.amount}>
        <Bone width="64%" height={30} />
        <Bone width="46%" height={9} />
      </View>
      <View style={styles.bars}>
        {BARS.map((share) => (
          <View key={share} style={[styles.bar, { height: `${share}%` }]} />
        ))}
      </View>
      <Ends>
        <Bone width={30} height={6} />
        <Bone width={30} height={6} />
        <Bone width={30} height={6} />
      </Ends>
    </>
  );
}

function Rows() {
  return (
    <>
      <Heading />
      <View style={styles.split}>
        <View style={[styles.part, { flex: 7, backgroundColor: '#E4E8F2' }]} />
        <View style={[styles.part, { flex: 3, backgroundColor: '#EEF0F7' }]} />
      </View>
      {[95, 68].map((label) => (
        <Ends key={label}>
          <View style={styles.label}>
            <Bone width={8} height={8} />
            <Bone width={label} />
          </View>
          <Bone width={32} />
        </Ends>
      ))}
    </>
  );
}

const Heading = () => (
  <Ends>
    <Bone width="43%" />
    <Bone width={18} height={5} />
  </Ends>
);

const Ends = ({ children }: { children: ReactNode }) => <View style={styles.ends}>{children}</View>;

function Bone({ width, height = 10 }: { width: DimensionValue; height?: number }) {
  return <View style={[styles.bone, { width, height }]} />;
}

const BONE = '#E9EDF6';

const styles = StyleSheet.create({
  card: { ...cardBase, overflow: 'hidden', pointerEvents: 'none' },
  body: { flex: 1, padding: 21, gap: 16, opacity: 0.7 },
  bone: { borderRadius: 6, backgroundColor: BONE },
  columns: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1, gap: 14 },
  divided: { paddingLeft: 22, borderLeftWidth: 1, borderLeftColor: colors.line },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { gap: 12 },
  bars: { flex: 1, minHeight: 24, flexDirection: 'row', alignItems: 'flex-end', gap: 7 },
  bar: { flex: 1, borderRadius: 5, backgroundColor: BONE },
  split: { flex: 1, maxHeight: 26, marginTop: 4, flexDirection: 'row', gap: 4 },
  part: { borderRadius: 6 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 9 },
});
