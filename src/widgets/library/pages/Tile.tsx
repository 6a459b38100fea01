import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import { isAvailable, type LibraryItem } from '../libraryItem';
import { useLibraryTexts } from '../libraryTexts';
import { PlugIcon, PluginMark } from './marks';
import { Thumbnail } from './Thumbnail';

export const TILE_GAP = 10;

/** The size of a tile's thumbnail frame, two to a row. */
export function tileSize(windowWidth: number) {
  const width = Math.floor((windowWidth - 32 - TILE_GAP) / 2);
  return { width, height: Math.round((width * 204) / 181) };
}

type Props = {
  orgId: string;
  item: LibraryItem;
  size: { width: number; height: number };
  /** It was added from this sheet. */
  added: boolean;
  onOpen: (item: LibraryItem) => void;
};

export function Tile({ orgId, item, size, added, onOpen }: Props) {
  const t = useT();
  const texts = useLibraryTexts();
  const available = isAvailable(item);
  const unavailable = t('dashEditor.lib.unavailable');
  return (
    <TapTarget
      aria-label={available ? item.title : `${item.title}. ${unavailable}`}
      style={{ width: size.width }}
      pressedStyle={styles.pressed}
      onPress={() => onOpen(item)}
    >
      <Private style={styles.content}>
        <View style={[styles.frame, size]}>
          <View style={!available && styles.dimmed}>
            {item.thumb && <Thumbnail orgId={orgId} thumb={item.thumb} size="full" />}
          </View>
          {added && (
            <View style={[styles.badge, styles.addedBadge]}>
              <CheckIcon size={13} color={colors.ok} />
              <AppText style={[styles.badgeText, styles.addedText]}>
                {t('dashEditor.lib.onDashboard')}
              </AppText>
            </View>
          )}
          {!added && !available && (
            <View style={[styles.badge, styles.unavailableBadge]}>
              <PlugIcon size={14} />
              <AppText style={styles.badgeText}>{unavailable}</AppText>
            </View>
          )}
        </View>
        <AppText numberOfLines={2} style={[styles.title, !available && styles.dimmedTitle]}>
          {item.title}
        </AppText>
        {item.required.length > 0 && (
          <View style={styles.sources}>
            {(available ? item.required : item.missing).map((plugin) => (
              <PluginMark key={plugin.id} plugin={plugin} />
            ))}
            <AppText variant="caption" numberOfLines={1} style={styles.sourcesText}>
              {texts.sources(item)}
            </AppText>
          </View>
        )}
      </Private>
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  content: { gap: 6 },
  frame: { ...cardBase, overflow: 'hidden', borderRadius: radii.control },
  dimmed: { opacity: 0.38 },
  badge: {
    position: 'absolute',
    left: 8,
    maxWidth: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderRadius: radii.pill,
  },
  addedBadge: { top: 8, backgroundColor: colors.okSoft },
  unavailableBadge: { bottom: 8, backgroundColor: colors.warnSoft },
  badgeText: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 12, color: colors.warnInk },
  addedText: { color: colors.ok },
  title: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 18 },
  dimmedTitle: { color: colors.textTertiary },
  sources: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  sourcesText: { flexShrink: 1, marginLeft: 3 },
});
