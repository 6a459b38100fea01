/*
 * Draws a list of actions as an absolutely positioned panel beside a measured rectangle. Each
 * render asks holdMenuPlace for the left and top edges, the height and the side of the anchor, and
 * the rows and splits take their heights from the constants it computes with. A press hands the
 * whole item to the caller; the panel neither closes itself nor looks at what the item leads to.
 */
import type { ComponentType } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FittingText } from '@/platform/display/fittingText';
import { MovingView } from '@/platform/motion/movingView';
import { TapTarget } from '../controls/TapTarget';
import type { IconProps } from '../icons/lineIcon';
import { useReducedMotionSetting } from '../motion/reducedMotion';
import { colors, withAlpha } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import {
  holdMenuPlace,
  isSplitOff,
  MENU_ROW_HEIGHT,
  MENU_SPLIT_HEIGHT,
  MENU_WIDTH,
} from './holdMenuPlace';
import type { WindowRect } from './measureWindowRect';

export type HoldMenuItem = {
  /**
   * Serves as the row's React key and as the end of its testID, so it has to be unique within one
   * menu.
   */
  id: string;
  title: string;
  /** An icon component. */
  glyph?: ComponentType<IconProps>;
  /**
   * Colours the title and the glyph, and puts a split above the row unless it is the first.
   */
  destructive?: boolean;
  disabled?: boolean;
};

type Props<Item> = {
  anchor: WindowRect;
  items: readonly Item[];
  /**
   * Gets the item as it was passed in, with the fields that the caller's own type adds, such as
   * subactions in the web menu.
   */
  onPick: (item: Item) => void;
};

/** A list of actions that scales in from the corner nearest its anchor. */
export function MenuPanel<Item extends HoldMenuItem>({ anchor, items, onPick }: Props<Item>) {
  // Four plain rows give a height of 4 × 46 = 184. The panel clips its overflow at this height, so
  // a change to a row's height has to go through the shared constants.
  const place = holdMenuPlace(anchor, items, useWindowDimensions(), useSafeAreaInsets());
  const reducedMotion = useReducedMotionSetting();
  return (
    <MovingView
      role="menu"
      motion={{ frames: GROWTH, ms: reducedMotion ? 0 : 340, curve: 'out' }}
      style={[
        styles.panel,
        { left: place.left, top: place.top, height: place.height },
        place.up ? styles.fromBelow : styles.fromAbove,
      ]}
    >
      {items.map((item, index) => (
        <View key={item.id}>
          {isSplitOff(item, index) && <View style={styles.split} />}
          <MenuRow {...item} last={index === items.length - 1} onPress={() => onPick(item)} />
        </View>
      ))}
    </MovingView>
  );
}

type RowProps = HoldMenuItem & { last: boolean; onPress: () => void };

function MenuRow({ id, title, glyph: Glyph, destructive, disabled, last, onPress }: RowProps) {
  // One colour for title and glyph, so that a destructive row reads as a unit.
  const ink = destructive ? colors.bad : colors.text;
  return (
    <TapTarget
      testID={`hold-menu-${id}`}
      role="menuitem"
      aria-label={title}
      disabled={disabled}
      aria-disabled={disabled}
      onPress={onPress}
      style={[styles.row, !last && styles.ruled, disabled && styles.disabled]}
      pressedStyle={styles.pressed}
    >
      <FittingText minimumFontScale={0.7} style={[styles.title, { color: ink }]}>
        {title}
      </FittingText>
      {Glyph && <Glyph size={20} color={ink} />}
    </TapTarget>
  );
}

/** Overshoots slightly. */
const GROWTH = [
  { at: 0, scale: 0.6 },
  { at: 0.65, scale: 1.015 },
  { at: 1, scale: 1 },
];

/**
 * The transform origins keep the corner by the anchor still during growth: the top right under the
 * anchor, the bottom right above it.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    width: MENU_WIDTH,
    borderRadius: 18,
    backgroundColor: '#FAFAFD',
    overflow: 'hidden',
    boxShadow:
      '0 18px 48px -8px rgba(18, 23, 43, 0.38), 0 4px 14px rgba(18, 23, 43, 0.12), ' +
      '0 0 0 0.5px rgba(18, 23, 43, 0.08)',
  },
  fromAbove: { transformOrigin: 'top right' },
  fromBelow: { transformOrigin: 'bottom right' },
  split: { height: MENU_SPLIT_HEIGHT, backgroundColor: withAlpha(colors.text, 0.06) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: MENU_ROW_HEIGHT,
    paddingHorizontal: 16,
  },
  ruled: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: withAlpha(colors.text, 0.1),
  },
  pressed: { backgroundColor: withAlpha(colors.text, 0.06) },
  disabled: { opacity: 0.4 },
  title: { flex: 1, fontFamily: fonts.body, fontSize: 16, lineHeight: 21 },
});
