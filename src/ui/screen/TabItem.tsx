/*
 * Renders one tab as an icon over a label, with an unread badge on top. It keeps no state: the
 * parent passes the active flag, the width and the count, and a press hands the tab's key back
 * through `onChange`.
 */
import { StyleSheet, View } from 'react-native';
import { TapTarget } from '../controls/TapTarget';
import { AppText } from '../text/AppText';
import { fonts } from '../tokens/fonts';
import type { HomeTab } from './homeTabs';
import { TAB_BAR_LENS_HEIGHT } from './tabBarGeometry';
import { TabBarIcon } from './TabBarIcon';

const ACTIVE = '#0076FE';
const INACTIVE = '#000000';

type TabItemProps = {
  tab: HomeTab;
  label: string;
  active: boolean;
  /**
   * In px, and set by the parent; the label and the badge are placed relative to it.
   */
  width: number;
  /**
   * Also called when the tab is already active.
   */
  onChange: (tab: HomeTab) => void;
  /**
   * No badge at 0; from 100 on it reads "99+".
   */
  unreadCount: number;
};

export function TabItem({ tab, label, active, width, onChange, unreadCount }: TabItemProps) {
  const color = active ? ACTIVE : INACTIVE;
  // The lens is wider than an item, and the longest translations need that room on a narrow phone.
  const labelWidth = width + 8;
  // The badge is offset from the item's middle, where the icon is, so it keeps its place on the
  // icon at any width: an item of 66 puts its left edge at 44.5. Longer counts grow to the right.
  // The label is 74 wide there and, being centred, sticks out by 4 on both sides.
  return (
    <TapTarget
      role="tab"
      aria-label={label}
      aria-selected={active}
      style={[styles.item, { width }]}
      pressedStyle={styles.pressed}
      onPress={() => onChange(tab)}
    >
      <View style={styles.icon}>
        <TabBarIcon tab={tab} color={color} active={active} />
      </View>
      <AppText
        allowFontScaling={false}
        numberOfLines={1}
        style={[
          styles.label,
          active && styles.activeLabel,
          { color, width: labelWidth, maxWidth: labelWidth },
        ]}
      >
        {label}
      </AppText>
      {unreadCount > 0 && (
        <View style={[styles.badge, { left: width / 2 + 11.5 }]}>
          <AppText allowFontScaling={false} tabular style={styles.count}>
            {unreadCount > 99 ? '99+' : unreadCount}
          </AppText>
        </View>
      )}
    </TapTarget>
  );
}

/**
 * The content takes 6 + 28 + 1 + 12 = 47 of the item's 54 px. The texts don't follow the system's
 * font size because these heights are fixed.
 */
const styles = StyleSheet.create({
  item: { height: TAB_BAR_LENS_HEIGHT, paddingTop: 6, alignItems: 'center' },
  pressed: { opacity: 0.58 },
  icon: { height: 28, marginBottom: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: fonts.bodyMedium, fontSize: 10, lineHeight: 12, textAlign: 'center' },
  activeLabel: { fontFamily: fonts.bodySemi },
  badge: {
    position: 'absolute',
    top: 2,
    minWidth: 19,
    height: 19,
    borderRadius: 9.5,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FF383C',
  },
  count: { fontFamily: fonts.bodyMedium, fontSize: 13, lineHeight: 19, color: '#FFFFFF' },
});
