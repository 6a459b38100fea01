/*
 * Draws three still pages of sample figures to lie behind the floating tab bar: light, dark, and
 * half of each. Each page puts its content into `FixturePage`, which gives the heading and clips
 * whatever runs past the edges. They take no props and hold no state, so a scene looks the same in
 * every capture on the same screen size.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { SampleBars } from '../SampleBars';

/**
 * Bar heights are layout units, not shares, so they have to fit their chart: at most 88 of 112 in
 * the first, 76 of 120 in the second. The first chart looks its colours up by index; a fourth bar
 * would get undefined and stay unpainted. The stripes come last and are drawn over a card that
 * reaches down to them.
 */
export function LightFixture() {
  return (
    <FixturePage eyebrow="Светлый виджет" title="Обзор бизнеса">
      <View style={styles.lightCard}>
        <AppText style={styles.label}>Выручка за период</AppText>
        <AppText style={styles.revenue}>$642,820</AppText>
        <SampleBars
          heights={[54, 88, 72]}
          color={(index) => ['#BDF4F7', '#AEB9FF', '#D8BAFF'][index]}
          radius={14}
          style={{ height: 112, gap: 8 }}
        />
      </View>
      <View style={styles.lightCard}>
        <AppText style={styles.label}>Динамика</AppText>
        <SampleBars
          heights={[24, 44, 34, 62, 76]}
          color={() => colors.brand}
          radius={8}
          style={{ height: 120, gap: 12 }}
        />
      </View>
      <Stripes height={134} fills={['#D8F6F8', '#E4E8FF', '#F0E2FF']} />
    </FixturePage>
  );
}

/**
 * The two discs come before the texts so that they are painted beneath them. Their negative
 * offsets push them past the card's sides, where its hidden overflow cuts them: of the 250 wide
 * disc at left −70, 180 remain inside.
 */
export function DarkFixture() {
  return (
    <FixturePage eyebrow="Тёмный виджет" title="ИИ-инсайты">
      <View style={styles.darkCard}>
        <View style={[light(250, 'rgba(56,205,235,0.18)'), { left: -70, bottom: 28 }]} />
        <View style={[light(220, 'rgba(132,96,246,0.24)'), { right: -70, top: 40 }]} />
        <AppText style={styles.darkLabel}>Темп к базе</AppText>
        <AppText style={styles.pace}>+17.7%</AppText>
        <AppText style={styles.insight}>
          Спрос ускорился — проверьте наличие лидирующих категорий.
        </AppText>
        <Metric label="Концентрация лидера" value="25.4%" fill="rgba(222,247,247,0.55)" gap={28} />
        <Metric label="Пик спроса" value="19:00" fill="rgba(123,143,209,0.25)" gap={12} />
      </View>
    </FixturePage>
  );
}

/**
 * The halves share the width equally, which puts a hard light-to-dark edge under the middle of the
 * tab bar. Each half clips its own disc, so no glow crosses that edge.
 */
export function SplitFixture() {
  return (
    <FixturePage eyebrow="Контрастная граница" title="Светлое + тёмное">
      <View style={styles.splitCard}>
        <View style={[styles.half, { backgroundColor: colors.card }]}>
          <View style={[light(190, '#A9EDF4'), { left: -40, bottom: 20 }]} />
          <AppText style={[styles.title, { color: colors.brand }]}>$286K</AppText>
        </View>
        <View style={[styles.half, styles.darkHalf]}>
          <View style={[light(190, 'rgba(154,105,244,0.65)'), { right: -42, bottom: 12 }]} />
          <AppText style={[styles.title, { color: '#FFFFFF' }]}>+12.4%</AppText>
        </View>
      </View>
      <Stripes height={130} fills={['#5EDBE4', '#2E45F0', '#A66BF5', '#0D1738']} />
    </FixturePage>
  );
}

type PageProps = { eyebrow: string; title: string; children: ReactNode };

/**
 * Reads no safe area: the top padding is fixed. The children are laid out directly in the page, so
 * a card with `flex: 1` takes the height left under the heading, and `Stripes` is positioned
 * against the page itself.
 */
function FixturePage({ eyebrow, title, children }: PageProps) {
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <AppText style={styles.eyebrow}>{eyebrow}</AppText>
        <AppText style={styles.title}>{title}</AppText>
      </View>
      {children}
    </View>
  );
}

/**
 * The fills passed in are translucent and let the card's gradient show through. `gap` is the space
 * above the row: 28 sets the first apart from the text, 12 keeps the second close to it.
 */
function Metric(props: { label: string; value: string; fill: string; gap: number }) {
  return (
    <View style={[styles.metric, { backgroundColor: props.fill, marginTop: props.gap }]}>
      <AppText style={styles.metricLabel}>{props.label}</AppText>
      <AppText style={styles.metricValue}>{props.value}</AppText>
    </View>
  );
}

/** A band of colours under the tab bar. */
function Stripes({ height, fills }: { height: number; fills: string[] }) {
  // Each colour is also its stripe's key, so the colours of one band must differ. Being absolute,
  // the band ignores the page's side padding and spans its full width.
  return (
    <View style={[styles.stripes, { height }]}>
      {fills.map((fill) => (
        <View key={fill} style={{ flex: 1, backgroundColor: fill }} />
      ))}
    </View>
  );
}

/**
 * Only size and colour; the caller adds the offsets in a second style. `as const` keeps `position`
 * a literal, which the style types require.
 */
function light(diameter: number, backgroundColor: string) {
  return { position: 'absolute', ...disc(diameter), backgroundColor } as const;
}

/**
 * Used as the page's padding and, negated, as the split card's margin. The two must cancel out for
 * that card to reach both screen edges.
 */
const SIDE = 22;

/**
 * The dark and split cards have a bottom margin of −30, which stretches them below the page, where
 * they are clipped. For the dark card this equals its corner radius, so its lower corners do not
 * show and the backdrop runs on behind the tab bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 76, paddingHorizontal: SIDE, overflow: 'hidden' },
  header: { marginBottom: 18 },
  eyebrow: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.textTertiary },
  title: { fontFamily: fonts.bodyBold, fontSize: 30 },
  lightCard: {
    marginBottom: 18,
    padding: 22,
    borderRadius: 28,
    borderWidth: 1,
    borderColor: '#E4E8F2',
    backgroundColor: colors.card,
    boxShadow: '0 8px 18px rgba(52, 65, 110, 0.08)',
  },
  label: { fontFamily: fonts.bodyMedium, color: colors.textSecondary },
  revenue: { fontFamily: fonts.bodyBold, fontSize: 42, color: colors.brand },
  darkCard: {
    flex: 1,
    minHeight: 580,
    marginBottom: -30,
    padding: 28,
    borderRadius: 30,
    overflow: 'hidden',
    backgroundImage: 'linear-gradient(to bottom right, #111936, #162554, #0E1530)',
  },
  darkLabel: { fontFamily: fonts.bodyMedium, fontSize: 16, color: '#9DA9D4' },
  pace: { fontFamily: fonts.bodyBold, fontSize: 52, color: '#FFFFFF' },
  insight: { maxWidth: 310, fontSize: 18, lineHeight: 25, color: '#B8C2E4' },
  metric: { flexDirection: 'row', justifyContent: 'space-between', padding: 18, borderRadius: 20 },
  metricLabel: { fontFamily: fonts.bodySemi, fontSize: 16, color: '#FFFFFF' },
  metricValue: { fontFamily: fonts.bodyBold, fontSize: 17, color: '#FFFFFF' },
  splitCard: {
    flex: 1,
    flexDirection: 'row',
    minHeight: 570,
    marginHorizontal: -SIDE,
    marginBottom: -30,
  },
  half: { flex: 1, justifyContent: 'flex-end', padding: 24, overflow: 'hidden' },
  darkHalf: { backgroundImage: 'linear-gradient(to bottom, #18234C, #0C1330)' },
  stripes: { position: 'absolute', left: 0, right: 0, bottom: 0, flexDirection: 'row' },
});
