/*
 * Shows the texts of the variant in view in a card laid over the bottom of its parent, folded to a
 * few lines or unfolded in full. Every variant has a layer in the same spot, and the shared
 * progress value fades and shifts the layers while the carousel moves. Of the layers, only the
 * current one takes part in the layout, so the card's height follows its text. A press opens the
 * card; a press, a pull downwards or a change of page folds it.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { VariantList, WidgetVariant } from '@/api/dashboards/widgetVersions';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { dropClickAfterDrag } from '@/platform/input/clickAfterDrag';
import { preventFling } from '@/platform/input/dragFling';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { SPRING } from '@/ui/tokens/motion';
import { cardBase } from '@/ui/tokens/shape';
import { splitConcept } from '../concept';
import { VariantMark } from '../VariantMark';

/**
 * Makes a layer vanish half a page away, so two neighbours are never readable at once: at a
 * distance of 0.25 the opacity is 1 - 0.25 * 2 = 0.5, and at 0.5 it is 0.
 */
const FADE_SPEED = 2;
const SHIFT = 26;
/**
 * Measured on the finger's travel; the card itself moves only half as far.
 */
const CLOSE_DISTANCE = 44;
const CLOSE_VELOCITY = 700;
const RESIZING = LinearTransition.duration(260);

/** Kept free above and below the panel. */
export const INFO_MARGIN = 8;

type Props = {
  list: VariantList;
  index: number;
  progress: SharedValue<number>;
  /** A longer text scrolls. */
  maxHeight: number;
};

/** Names and describes the variant in view; a press unfolds the whole text. */
export function VariantInfoPanel({ list, index, progress, maxHeight }: Props) {
  const t = useT();
  // Holds the unfolded page rather than a plain flag, so that a change of page can be noticed.
  const [openAt, setOpenAt] = useState<number | null>(null);
  // Setting state while rendering makes React render again at once. Without this reset, a return
  // to the page would find its text still unfolded.
  if (openAt !== null && openAt !== index) setOpenAt(null);
  const [atTop, setAtTop] = useState(true);
  const open = openAt === index;
  const variant = list.variants[index];
  // The list carries a single reason, which is shown with the recommended variant alone.
  const why = variant?.recommended ? list.why : null;
  const drag = useSharedValue(0);
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    // A folded text cannot be scrolled by hand, so one left halfway down would keep its first
    // lines out of sight.
    if (!open) scroll.current?.scrollTo({ y: 0, animated: false });
  }, [open]);

  // The top flag is set here rather than left to a scroll event: a stale false would keep the pull
  // gesture off after the next unfolding. That also covers a change of page, which folds the panel
  // without coming through here.
  const toggle = useStableCallback(() => {
    tap();
    setAtTop(true);
    setOpenAt(open ? null : index);
  });

  const pull = usePanGesture({
    // Further down the same pull scrolls back.
    enabled: open && atTop,
    activeOffsetY: 10,
    failOffsetX: [-24, 24],
    // The pull starts on the Pressable, whose click on release would toggle the panel a second
    // time.
    onActivate: () => {
      scheduleOnRN(dropClickAfterDrag);
      scheduleOnRN(preventFling);
    },
    // The card follows at half the finger's distance and never rises: a pull of 60 moves it by 30,
    // and one of -20 leaves it at 0.
    onUpdate: ({ translationY }) => drag.set(Math.max(0, translationY) / 2),
    // Either distance or speed is enough: a slow pull of 50 closes the panel, and so does a flick
    // of 15 at a speed of 900. The gesture is enabled only while the panel is open, so toggle
    // folds it here.
    onDeactivate: ({ translationY, velocityY }) => {
      if (translationY > CLOSE_DISTANCE || velocityY > CLOSE_VELOCITY) scheduleOnRN(toggle);
    },
    // Runs after a cancelled pull too, so the card springs back to its place whatever the outcome.
    onFinalize: () => drag.set(withSpring(0, SPRING)),
  });
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateY: drag.get() }] }));

  // The height limit sits on the card, and the shrinking view inside passes it on to the scroll
  // view. Without that the card's hidden overflow would cut a long text off instead of letting it
  // scroll.
  return (
    <Animated.View layout={RESIZING} style={[styles.card, { maxHeight }, dragged]}>
      <GestureDetector gesture={pull}>
        <View collapsable={false} style={styles.shrinking}>
          <ScrollView
            ref={scroll}
            scrollEnabled={open}
            bounces={false}
            overScrollMode="never"
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y <= 0)}
          >
            <Pressable
              role="button"
              aria-expanded={open}
              disabled={!variant || !isExpandable(variant, list)}
              onPress={toggle}
            >
              {list.variants.map((one, page) => (
                <InfoLayer
                  key={one.version_id}
                  variant={one}
                  list={list}
                  page={page}
                  progress={progress}
                  current={page === index}
                  open={open && page === index}
                />
              ))}
              {open && why ? (
                <Private style={styles.why}>
                  <AppText style={styles.whyTitle}>{t('editor.variantWhy')}</AppText>
                  <AppText style={styles.body}>{why}</AppText>
                </Private>
              ) : null}
            </Pressable>
          </ScrollView>
        </View>
      </GestureDetector>
    </Animated.View>
  );
}

/**
 * Decides both whether the panel takes a press and whether a layer shows its chevron, so the two
 * agree. A name alone is not enough, since it is visible in the folded state already.
 */
function isExpandable(variant: WidgetVariant, { why }: VariantList): boolean {
  return textsOf(variant).body !== '' || (variant.recommended && Boolean(why));
}

/** After a redraw the design from before it is named so, whatever its idea was called. */
function textsOf({ is_previous: isPrevious, concept }: WidgetVariant) {
  // The previous design keeps its whole concept as the body, without a split into name and
  // description; a missing concept gives an empty body.
  return isPrevious ? { name: null, body: concept?.trim() ?? '' } : splitConcept(concept);
}

type LayerProps = Pick<Props, 'list' | 'progress'> & {
  variant: WidgetVariant;
  page: number;
  /**
   * Marks the layer that gives the card its height and is open to screen readers; the others lie
   * behind it.
   */
  current: boolean;
  open: boolean;
};

/** One variant's texts. The layers lie on each other and cross-fade with the carousel. */
function InfoLayer({ variant, list, page, progress, current, open }: LayerProps) {
  const t = useT();
  const { name, body } = textsOf(variant);
  // A variant without a name is called by its 1-based position, so page 0 becomes option 1.
  const title = variant.is_previous
    ? t('editor.variantsPrevious')
    : (name ?? t('editor.variantsOption', { n: page + 1 }));
  const fading = useAnimatedStyle(() => {
    // Positive once the carousel has moved past this page. At a progress of 1.25, page 1 has a
    // delta of 0.25, which shifts it 6.5 to the left at half opacity, while page 2 is still
    // invisible.
    const delta = progress.get() - page;
    return {
      opacity: Math.max(0, 1 - Math.abs(delta) * FADE_SPEED),
      transform: [{ translateX: -Math.min(1, Math.max(-1, delta)) * SHIFT }],
    };
  });
  // The layers take no touches themselves, so a press lands on the Pressable that holds them.
  return (
    <Animated.View
      pointerEvents="none"
      aria-hidden={!current}
      style={[styles.layer, !current && styles.behind, fading]}
    >
      <View style={[styles.row, styles.top]}>
        <AppText variant="caption">
          {t('editor.variantPosition', { n: page + 1, total: list.variants.length })}
        </AppText>
        <VariantMark variant={variant} pending={list.pending} />
      </View>
      <Private style={styles.texts}>
        <View style={styles.row}>
          <AppText numberOfLines={2} style={styles.name}>
            {title}
          </AppText>
          {isExpandable(variant, list) && <DisclosureChevron open={open} size={16} />}
        </View>
        {body !== '' && (
          <AppText numberOfLines={open ? undefined : 2} style={styles.body}>
            {body}
          </AppText>
        )}
      </Private>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...cardBase,
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: INFO_MARGIN,
    overflow: 'hidden',
    borderRadius: 24,
  },
  shrinking: { flexShrink: 1 },
  layer: { gap: 4, paddingHorizontal: 16, paddingVertical: 14 },
  behind: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  top: { minHeight: 24 },
  texts: { gap: 4 },
  name: { flexShrink: 1, fontFamily: fonts.bodyBold, fontSize: 18 },
  body: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  why: {
    gap: 4,
    marginHorizontal: 16,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  whyTitle: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.brand },
});
