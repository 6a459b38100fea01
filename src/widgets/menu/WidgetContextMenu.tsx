/*
 * Draws the action menu of one card in a modal window and keeps it on screen while it fades out. A
 * non-null `target` opens it. When `target` turns null, the lingering value still holds the old
 * card, and `Menu` plays its fade backwards over the rows saved in state. Once nothing is drawn,
 * the modal unmounts and an effect calls `onClosed`. `Menu` stacks veil, backdrop and rows in that
 * order, so the rows lie on top and take their own presses.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStableCallback } from '@/lib/async/stableCallback';
import { FittingText } from '@/platform/display/fittingText';
import { ModalWindow } from '@/platform/display/modalWindow';
import { Path, Svg } from '@/platform/display/svg';
import { MovingView } from '@/platform/motion/movingView';
import { TapTarget } from '@/ui/controls/TapTarget';
import { MenuBackdrop } from '@/ui/menu/MenuBackdrop';
import { useLingering } from '@/ui/motion/lingering';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { MENU_ICONS } from './menuIcons';
import { menuTop, ROW_HEIGHT, BACKDROP_OVERSHOOT, veilWithHole } from './menuPlace';
import type { MenuTarget } from './menuStore';

export type WidgetMenuItem = {
  label: string;
  /**
   * Also serves as the row's React key, so two items of one menu can't share an icon.
   */
  icon: keyof typeof MENU_ICONS;
  destructive?: boolean;
  /**
   * The row hands this straight to its tap target and does not call `onClose` itself.
   */
  onPress: () => void;
};

type Props = {
  /** The card whose menu is open. */
  target: MenuTarget | null;
  items: readonly WidgetMenuItem[];
  /**
   * Called for the back action and for a press on the backdrop. The menu stays until `target`
   * becomes null.
   */
  onClose: () => void;
  /** Called after the menu has faded out. */
  onClosed: () => void;
};

/**
 * Used both for the lingering and for the fade, so the menu is not removed before its fade has
 * run.
 */
const FADE_MS = 180;

/** A widget's actions beside its card, over a dimmed backdrop. */
export function WidgetContextMenu({ target, items, onClose, onClosed }: Props) {
  const { drawn, leaving } = useLingering(target, FADE_MS);
  // The chosen action may change the items; the fading menu keeps the old ones.
  const [rows, setRows] = useState(items);
  // Setting state during render makes React render again at once, before the children. The test
  // for `target` matters because the host passes an empty list with a null target, which would
  // blank the fading menu.
  if (target && rows !== items) setRows(items);

  const isOpen = drawn !== null;
  // Starts false, so mounting with no target reports nothing.
  const wasOpen = useRef(false);
  const reportClosed = useStableCallback(onClosed);
  // Moving from one card straight to another leaves `isOpen` true and reports nothing.
  useEffect(() => {
    if (wasOpen.current && !isOpen) reportClosed();
    wasOpen.current = isOpen;
  }, [isOpen, reportClosed]);

  // Comes after the hooks, which must run in the same order on each render.
  if (!drawn) return null;
  return (
    <ModalWindow onBack={onClose}>
      <Menu target={drawn} items={rows} leaving={leaving} onClose={onClose} />
    </ModalWindow>
  );
}

type MenuProps = Pick<Props, 'items' | 'onClose'> & { target: MenuTarget; leaving: boolean };

function Menu({ target, items, leaving, onClose }: MenuProps) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const reducedMotion = useReducedMotionSetting();
  const ms = reducedMotion ? 0 : FADE_MS;
  // Computed, not measured, so it holds only while the row style uses the same `ROW_HEIGHT`: five
  // rows make 260.
  const menuHeight = items.length * ROW_HEIGHT;
  // Opacity runs from 0 to 1 on opening and from 1 to 0 on leaving.
  const [from, to] = leaving ? [1, 0] : [0, 1];
  const fade = [
    { at: 0, opacity: from },
    { at: 1, opacity: to },
  ];
  return (
    <MovingView motion={{ frames: fade, ms }} style={[absoluteFill, leaving && styles.leaving]}>
      <View style={styles.veil}>
        <Svg
          width={width}
          height={height + 2 * BACKDROP_OVERSHOOT}
          viewBox={`0 ${-BACKDROP_OVERSHOOT} ${width} ${height + 2 * BACKDROP_OVERSHOOT}`}
        >
          <Path
            d={veilWithHole(width, height, target, radii.card)}
            fill={withAlpha(colors.bg, 0.58)}
          />
        </Svg>
      </View>
      <MenuBackdrop testID="widget-menu-backdrop" onPress={onClose} />
      <MovingView
        role="menu"
        motion={{ frames: GROWTH, ms, curve: 'out' }}
        style={[styles.menu, { top: menuTop(target.y, target.h, menuHeight, height, top, bottom) }]}
      >
        {items.map((item, index) => (
          <MenuRow key={item.icon} {...item} ruled={index > 0} />
        ))}
      </MovingView>
    </MovingView>
  );
}

function MenuRow({
  label,
  icon,
  destructive,
  ruled,
  onPress,
}: WidgetMenuItem & { ruled: boolean }) {
  const Icon = MENU_ICONS[icon];
  const color = destructive ? colors.bad : colors.text;
  return (
    <TapTarget
      role="menuitem"
      onPress={onPress}
      style={[styles.row, ruled && styles.ruled]}
      pressedStyle={styles.pressed}
    >
      <Icon color={color} />
      <FittingText minimumFontScale={0.7} style={[styles.label, { color }]}>
        {label}
      </FittingText>
    </TapTarget>
  );
}

/**
 * Only the opacity frames depend on `leaving`; these stay the same when the menu closes.
 */
const GROWTH = [
  { at: 0, scale: 0.9 },
  { at: 1, scale: 1 },
];

/**
 * `leaving` stops a fading menu from taking a second press. The veil starts 200 above the window
 * and its view box at -200, so the path can use window coordinates; a window 874 high gets a
 * drawing 1274 high.
 */
const styles = StyleSheet.create({
  leaving: { pointerEvents: 'none' },
  veil: { position: 'absolute', top: -BACKDROP_OVERSHOOT, left: 0, pointerEvents: 'none' },
  menu: {
    position: 'absolute',
    left: 16,
    width: 252,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: withAlpha(colors.card, 0.98),
    boxShadow: '0 12px 28px rgba(27, 40, 96, 0.16)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: ROW_HEIGHT,
    paddingHorizontal: 16,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  pressed: { backgroundColor: colors.brandSoft },
  label: { flex: 1, fontFamily: fonts.body, fontSize: 16 },
});
