/*
 * Draws a row of page crumbs between two arrows, with a coloured pill that slides under the chosen
 * crumb. The page is controlled from outside: presses call `onChange`, and the parent answers with
 * a new `index`. The pill and the text colours follow one shared position, either the carousel's
 * or an own one animated to `index`. The crumbs report their places through layout events, and
 * until each has done so the chosen crumb is filled directly in place of the pill.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { ChevronLeftIcon, ChevronRightIcon } from '@/ui/icons/icons';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

const CRUMB_HEIGHT = 36;
/** Below this window width, or with more crumbs than fit, they show only their numbers. */
const WORDS_MIN_WIDTH = 380;
const WORDS_MAX_COUNT = 3;
/**
 * The active ink is the card colour because the chosen crumb's text lies on the brand-coloured
 * pill.
 */
const { card: ACTIVE_INK, textSecondary: IDLE_INK } = colors;

type Props = {
  count: number;
  index: number;
  /** A carousel's fractional page to follow; without it the pager animates to `index` by itself. */
  progress?: SharedValue<number>;
  onChange: (index: number) => void;
};

/**
 * A crumb's place within the crumbs row, in the same coordinates that the pill is moved in.
 */
type Box = { x: number; width: number };

export function VariantPager({ count, index, progress, onChange }: Props) {
  const t = useT();
  const withWords = useWindowDimensions().width >= WORDS_MIN_WIDTH && count <= WORDS_MAX_COUNT;
  const [boxes, setBoxes] = useState<Record<number, Box>>({});
  const own = useSharedValue(index);
  // The own position is kept up to date even when `progress` is given, but it isn't read then.
  useEffect(() => own.set(withTiming(index, { duration: 240 })), [own, index]);
  const position = progress ?? own;
  const pages = Array.from({ length: count }, (_, page) => page);
  // The count is checked first because `every` is true for an empty list, and a pager without
  // pages has no crumb to put the pill on.
  const measured = count > 0 && pages.every((page) => boxes[page]);

  const sliding = useAnimatedStyle(() => {
    // The position is held within the first and last page, so a carousel dragged past its end
    // doesn't push the pill off the crumbs.
    const at = Math.min(count - 1, Math.max(0, position.get()));
    const from = boxes[Math.floor(at)];
    const to = boxes[Math.ceil(at)];
    if (!measured || !from || !to) return { opacity: 0, width: 0, transform: [{ translateX: 0 }] };
    // Blends the two neighbouring crumbs by the fraction of the page. At 1.25, with crumb 1 at x
    // 40 and 40 wide and crumb 2 at x 80 and 60 wide, the pill is 45 wide at x 50. On a whole page
    // both boxes are the same one and the fraction is 0.
    return {
      opacity: 1,
      width: from.width + (to.width - from.width) * (at % 1),
      transform: [{ translateX: from.x + (to.x - from.x) * (at % 1) }],
    };
  });

  return (
    <View style={styles.row}>
      <Arrow
        Icon={ChevronLeftIcon}
        label={t('editor.variantsPrev')}
        disabled={index <= 0}
        onPress={() => onChange(index - 1)}
      />
      {/* As wide as its crumbs: a browser reports no layout for a crumb that only moves. */}
      <View style={styles.crumbs}>
        <Animated.View style={[styles.pill, sliding]} />
        {pages.map((page) => {
          // The full wording stays the spoken name even when the crumb shows nothing but its
          // number.
          const label = t('editor.variantsOption', { n: page + 1 });
          return (
            <Pressable
              key={page}
              role="button"
              aria-label={label}
              {...selectedProps(page === index)}
              style={[styles.crumb, !measured && page === index && styles.filled]}
              onPress={() => page !== index && onChange(page)}
              onLayout={({ nativeEvent: { layout } }) =>
                setBoxes((old) => ({ ...old, [page]: { x: layout.x, width: layout.width } }))
              }
            >
              <CrumbLabel
                page={page}
                position={position}
                text={withWords ? label : `${page + 1}`}
              />
            </Pressable>
          );
        })}
      </View>
      <Arrow
        Icon={ChevronRightIcon}
        label={t('editor.variantsNext')}
        disabled={index >= count - 1}
        onPress={() => onChange(index + 1)}
      />
    </View>
  );
}

type LabelProps = { page: number; position: SharedValue<number>; text: string };

function CrumbLabel({ page, position, text }: LabelProps) {
  const ink = useAnimatedStyle(() => {
    // The distance in pages, capped at 1. At position 1.25, page 1 is a quarter of the way to the
    // idle colour and page 2 three quarters; pages further off are fully idle.
    const distance = Math.min(1, Math.abs(position.get() - page));
    return { color: interpolateColor(distance, [0, 1], [ACTIVE_INK, IDLE_INK]) };
  });
  return (
    <Animated.Text numberOfLines={1} style={[styles.label, ink]}>
      {text}
    </Animated.Text>
  );
}

type ArrowProps = {
  Icon: typeof ChevronLeftIcon;
  label: string;
  disabled: boolean;
  onPress: () => void;
};

/**
 * The pager disables an arrow at its end of the range, which keeps the index it asks for between 0
 * and `count - 1`. With a single page both are disabled.
 */
function Arrow({ Icon, label, disabled, onPress }: ArrowProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        styles.arrow,
        disabled && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <Icon size={18} color={disabled ? colors.textTertiary : colors.brand} />
    </Pressable>
  );
}

/**
 * Half of 36 is 18, which makes the 36 by 36 arrows circles and gives crumbs and pill fully
 * rounded ends.
 */
const round = { borderRadius: CRUMB_HEIGHT / 2 };
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The pill is absolute with `left: 0`, so its `translateX` equals a crumb's `x`. It is rendered
 * before the crumbs and therefore lies beneath their text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  crumbs: { flexDirection: 'row', flexShrink: 1 },
  crumb: {
    ...round,
    ...centred,
    flexShrink: 1,
    minHeight: CRUMB_HEIGHT,
    minWidth: 40,
    paddingHorizontal: 11,
  },
  filled: { backgroundColor: colors.brand },
  pill: {
    ...round,
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    backgroundColor: colors.brand,
  },
  label: { fontFamily: fonts.bodySemi, fontSize: 13 },
  arrow: {
    ...round,
    ...centred,
    width: CRUMB_HEIGHT,
    height: CRUMB_HEIGHT,
    backgroundColor: colors.brandSoft,
  },
  disabled: { backgroundColor: colors.bg },
  pressed: { opacity: 0.65 },
});
