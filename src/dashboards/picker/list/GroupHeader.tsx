/*
 * Renders the pressable heading of a group of dashboards: a folder glyph, the name, the count and
 * a chevron that turns when the group opens. It keeps no state: open comes from the parent, and
 * presses, holds and layout go through HoldPressable. The same component also serves as the lifted
 * copy above a hold menu, with other margins and height.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { GlidingView } from '@/platform/motion/glidingView';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { FolderGlyph } from '../glyphs';
import type { Group } from '../sections';
import { HoldPressable, type HoldProps } from './HoldPressable';

const GROUP_HEIGHT = 38;
const GROUP_LIFTED_HEIGHT = 44;
const GROUP_GAP = 16;
const GROUP_GAP_TIGHT = 4;

/**
 * The handlers of HoldProps aren't named in the component; they reach HoldPressable through the
 * rest props.
 */
type Props = HoldProps & {
  group: Group;
  open: boolean;
  afterTitle?: boolean;
  /** The lifted copy in a hold menu. */
  bare?: boolean;
};

/**
 * A group without a folder holds the loose dashboards: it gets the dashed glyph and a translated
 * name.
 */
export function GroupHeader({
  group: { key, folder, dashboards },
  open,
  afterTitle,
  bare,
  ...press
}: Props) {
  const t = useT();
  const reducedMotion = useReducedMotionSetting();
  const name = folder ? folder.name : t('dlist.noFolder');
  // Only a real folder's name gets the private view props, since users type it; the "no folder"
  // text is a fixed translation. In the style array later entries win, so bare clears the top
  // margin even after a title.
  return (
    <HoldPressable
      {...press}
      testID={`dash-group-${key}`}
      aria-label={`${name}, ${dashboards.length}`}
      aria-expanded={open}
      style={({ pressed }) => [
        styles.header,
        afterTitle && styles.afterTitle,
        bare && styles.bare,
        pressed && styles.pressed,
      ]}
    >
      <FolderGlyph size={18} dashed={!folder} />
      <View style={styles.nameBox} {...(folder ? PRIVATE_VIEW_PROPS : null)}>
        <AppText numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
      </View>
      <AppText style={styles.count}>{dashboards.length}</AppText>
      <GlidingView
        ms={reducedMotion ? 0 : 280}
        style={[styles.chevron, { transform: [{ rotate: open ? '90deg' : '0deg' }] }]}
      >
        <ChevronRightIcon size={16} />
      </GlidingView>
    </HoldPressable>
  );
}

/**
 * The chevron's automatic left margin pushes it to the far edge, while nameBox may shrink so that
 * a long name is cut before the count is.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: GROUP_HEIGHT,
    marginTop: GROUP_GAP,
  },
  afterTitle: { marginTop: GROUP_GAP_TIGHT },
  bare: { marginTop: 0, minHeight: GROUP_LIFTED_HEIGHT },
  pressed: { opacity: 0.55 },
  nameBox: { flexShrink: 1 },
  name: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 20, color: colors.textSecondary },
  count: { fontSize: 14, lineHeight: 20, color: colors.textTertiary },
  chevron: { marginLeft: 'auto' },
});
