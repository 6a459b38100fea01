/*
 * Draws the framed list in the lower part of the stage, with an icon tile beside a translated
 * title and detail in each row. Entry and exit are split: a row comes in through its own Reveal,
 * by the `state` field its entry names, while `leave` fades and sinks the frame with its rows as
 * one.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { range } from '@/lib/easing';
import { FittingText } from '@/platform/display/fittingText';
import { IconTile } from '@/ui/icons/IconTile';
import { fonts } from '@/ui/tokens/fonts';
import { pose } from '../scene/pose';
import { Reveal } from '../scene/Reveal';
import type { Readable } from '../scene/sceneClock';
import { CapabilityIcon } from './CapabilityIcon';
import type { OverviewState } from './overviewTimeline';

/**
 * Array order sets the place on screen, `by` the moment. In getOverviewState these fields start at
 * 1430, 1780 and 2130 ms and run 490 ms each, so the second and third rows start 140 ms before the
 * previous one is done.
 */
const CAPABILITIES = [
  {
    type: 'dashboards',
    by: 'firstResult',
    title: 'help.overviewDashboards',
    detail: 'help.overviewDashboardsDetail',
    tint: 'rgba(111, 128, 255, 0.13)',
    color: '#9CA9FF',
  },
  {
    type: 'chat',
    by: 'secondResult',
    title: 'help.overviewChat',
    detail: 'help.overviewChatDetail',
    tint: 'rgba(169, 128, 255, 0.13)',
    color: '#B998FF',
  },
  {
    type: 'reports',
    by: 'thirdResult',
    title: 'help.overviewReports',
    detail: 'help.overviewReportsDetail',
    tint: 'rgba(240, 115, 175, 0.13)',
    color: '#F28CBD',
  },
] as const;

type Props = { state: Readable<OverviewState>; leave: Readable<number>; compact: boolean };

/** The three rows share the panel's height without a minimum, which would cut the last off in a short window. */
export function Capabilities({ state, leave, compact }: Props) {
  const t = useT();
  const sizes = compact ? compactSizes : regularSizes;
  // Adds to the exit of the stage's outer Reveal: its 14 down and these 12 make 26 at leave 1, and
  // the opacities multiply. This fade ends at 0.6, before the stage's at 0.76.
  const exit = useAnimatedStyle(() =>
    pose({ opacity: 1 - range(leave.get(), 0, 0.6), y: 12 * leave.get() }),
  );
  // The rows get no `leave`: the frame already carries them out, and passing it too would fade
  // them twice.
  return (
    <Animated.View style={[styles.panel, sizes.panel, exit]}>
      {CAPABILITIES.map(({ type, by, title, detail, tint, color }, index) => (
        <Reveal
          key={type}
          state={state}
          by={by}
          from={{ y: 12 }}
          style={[styles.row, sizes.row, index < CAPABILITIES.length - 1 && styles.ruled]}
        >
          <IconTile size={compact ? 34 : 39} radius={compact ? 11 : 13} tint={tint}>
            <CapabilityIcon type={type} color={color} size={compact ? 18 : 21} />
          </IconTile>
          <View style={styles.texts}>
            <FittingText
              allowFontScaling={false}
              minimumFontScale={0.7}
              style={[styles.title, sizes.title]}
            >
              {t(title)}
            </FittingText>
            <FittingText
              allowFontScaling={false}
              minimumFontScale={0.7}
              style={[styles.detail, sizes.detail]}
            >
              {t(detail)}
            </FittingText>
          </View>
        </Reveal>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: 'rgba(255, 255, 255, 0.07)',
  },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  ruled: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(255, 255, 255, 0.09)',
  },
  texts: { flex: 1, gap: 1 },
  title: { fontFamily: fonts.body, color: 'rgba(255, 255, 255, 0.91)' },
  detail: { fontFamily: fonts.body, color: 'rgba(255, 255, 255, 0.57)' },
});

/**
 * The top of 258 is where OverviewStage's result line ends, 228 + 30. At the shortest regular
 * stage, 430, the frame is 154 high; less border and padding that leaves 132, or 44 a row, for 39
 * of text.
 */
const regularSizes = StyleSheet.create({
  panel: {
    top: 258,
    bottom: 18,
    left: 15,
    right: 15,
    borderRadius: 23,
    paddingHorizontal: 13,
    paddingVertical: 10,
  },
  row: { gap: 10 },
  title: { fontSize: 16, lineHeight: 20 },
  detail: { fontSize: 14, lineHeight: 18 },
});

const compactSizes = StyleSheet.create({
  panel: {
    top: 198,
    bottom: 12,
    left: 11,
    right: 11,
    borderRadius: 20,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  row: { gap: 8 },
  title: { fontSize: 14, lineHeight: 17 },
  detail: { fontSize: 12, lineHeight: 15 },
});
