/*
 * Renders a placeholder card for each widget that is being created, with its title, a status line
 * and the silhouette of a chart. The feed lays the cards out and gives them keys, while each card
 * settles its own title and whether it may move. Animation settings live outside the components,
 * so all cards and renders share the same objects.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOut, useReducedMotion } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { SparklesIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { BuildingShimmer } from '@/ui/motion/BuildingShimmer';
import { BuildingSpinner } from '@/ui/motion/BuildingSpinner';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';
import { itemKey, type NamedItem } from '../cards/liveLine';

/** Placeholders for the widgets that a job is creating. */
export function WidgetBuildingFeed({ items }: { items: readonly NamedItem[] }) {
  return (
    <View style={styles.feed}>
      {items.map((item, index) => (
        <WidgetBuildingCard key={itemKey(item, index)} title={item.title} />
      ))}
    </View>
  );
}

/**
 * Heights in percent of the chart area. They also serve as React keys, so no number may occur
 * twice.
 */
const BAR_HEIGHTS = [34, 46, 40, 58, 52, 66, 74, 68, 82, 90, 84, 100];

function WidgetBuildingCard(props: { title: string }) {
  const t = useT();
  // A title that is empty or only spaces, as for a widget not planned yet, is replaced by a
  // general text, both on the card and in its accessible label.
  const title = props.title.trim() || t('dash.widgetBuildingUntitled');
  const reducedMotion = useReducedMotion();
  // The breathing never ends by itself, so it is switched off while the scene is inactive or the
  // user prefers reduced motion. The silhouette then stays at full opacity.
  const breathing = useSceneActive() && !reducedMotion;
  // A screen reader meets the card as one progress bar named by its label, and the visible head is
  // hidden from it to avoid saying the title twice. Private wraps only the title, since the other
  // text on the card is the same for every widget.
  return (
    <Animated.View
      accessible
      role="progressbar"
      aria-label={t('dash.widgetBuildingA11y', { title })}
      entering={ENTER}
      exiting={EXIT}
      style={styles.card}
    >
      <View aria-hidden style={styles.head}>
        <IconTile size={36} radius={12}>
          <SparklesIcon size={18} color={colors.brand} />
        </IconTile>
        <View style={styles.titles}>
          <Private>
            <AppText numberOfLines={1} style={sectionTitle}>
              {title}
            </AppText>
          </Private>
          <View style={styles.status}>
            <BuildingSpinner />
            <AppText variant="caption" style={styles.statusText}>
              {t('dash.widgetBuilding')}
            </AppText>
          </View>
        </View>
      </View>
      <Animated.View style={[styles.silhouette, breathing && BREATH]}>
        <View style={styles.value} />
        <View style={styles.caption} />
        <View style={styles.chart}>
          {BAR_HEIGHTS.map((height) => (
            <View key={height} style={[styles.bar, { height: `${height}%` }]} />
          ))}
        </View>
      </Animated.View>
      <BuildingShimmer />
    </Animated.View>
  );
}

/**
 * These constants stand below the component that uses them. That works because they are read when
 * a card renders, after the whole module has been evaluated.
 */
const ENTER = FadeInDown.duration(280);
const EXIT = FadeOut.duration(180);

/**
 * With alternate, every second run goes backwards, so the opacity moves from 0.62 to 1 and back in
 * 2200 ms without a jump.
 */
const BREATH = {
  animationName: { from: { opacity: 0.62 }, to: { opacity: 1 } },
  animationDuration: 1100,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;

/**
 * Shared by the value, the caption and the bars of the silhouette, each of which adds its own
 * size.
 */
const block = { borderRadius: 6, backgroundColor: colors.brandSoft };

/**
 * The card's fixed height gives the silhouette, and the chart within it, a definite space to fill.
 * The bars take their percentages from that space, so a card without it would have nothing to
 * measure them against. Hidden overflow clips what is drawn past the card's edges.
 */
const styles = StyleSheet.create({
  feed: { gap: 12 },
  card: {
    ...cardBase,
    height: 200,
    padding: 16,
    gap: 14,
    overflow: 'hidden',
    borderColor: withAlpha(colors.brand, 0.22),
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1, gap: 2 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  statusText: { color: colors.brand },
  silhouette: { flex: 1, gap: 8 },
  value: { ...block, width: '40%', height: 24 },
  caption: { ...block, width: '26%', height: 8 },
  chart: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  bar: { ...block, flex: 1 },
});
