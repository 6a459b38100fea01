/*
 * Draws a horizontal row of cards above the message input: first the files that the draft already
 * holds, then one spinner card for each pick still under way. It keeps no state of its own, and
 * the buttons only report to the caller, which changes the draft and so the next `items` and
 * `picks`.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { formatSize } from '@/composer/attachments/formatSize';
import type { PendingPick } from '@/composer/message/messageDraft';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { ViewerButton } from '../../viewer/ViewerButton';
import { viewerColors } from '../../viewer/viewerColors';

type Props = {
  items: ComposerAttachment[];
  /** Each shows as one card until its files arrive. */
  picks: readonly PendingPick[];
  disabled: boolean;
  /**
   * `place` is the index in `items`, not an id. The same file can be attached twice with one
   * `uri`, so the place is what tells the two apart, here and in the card keys.
   */
  onRemove: (place: number) => void;
  onAbandonPick: (pick: PendingPick) => void;
};

export function ReportAttachmentStrip({ items, picks, disabled, ...actions }: Props) {
  const t = useT();
  const size = useLocalized(formatSize);
  // With nothing to show, the row must vanish altogether, or its bottom padding would leave a gap
  // above the input.
  if (items.length === 0 && picks.length === 0) return null;
  // The MIME type decides on a thumbnail too, since report photos arrive with kind `file`. Other
  // files get a tile with what follows the last dot: `a.csv` gives `CSV`, while a name without a
  // dot is shown whole, cut to one line. Taps must persist so that a button works at the first
  // touch and the keyboard stays open.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {items.map((item, place) => (
        <View key={`${place}-${item.uri}`} style={styles.card}>
          {item.kind === 'image' || item.mime?.startsWith('image/') ? (
            <Image source={{ uri: item.uri }} style={styles.picture} />
          ) : (
            <IconTile size={42} radius={10} tint={viewerColors.accentSoft}>
              <AppText numberOfLines={1} style={styles.extension}>
                {item.name.split('.').at(-1)?.toUpperCase()}
              </AppText>
            </IconTile>
          )}
          <Private style={styles.texts}>
            <AppText numberOfLines={1} style={styles.name}>
              {item.kind === 'file' ? item.name : t('chat.attachPhoto')}
            </AppText>
            <AppText style={styles.size}>{size(item.size)}</AppText>
          </Private>
          <ViewerButton
            label={t('common.remove')}
            disabled={disabled}
            onPress={() => actions.onRemove(place)}
          >
            <CloseIcon size={16} color={viewerColors.muted} />
          </ViewerButton>
        </View>
      ))}
      {picks.map((pick) => (
        <View key={`pick-${pick.id}`} style={styles.card}>
          <View style={styles.arriving}>
            <RainbowSpinner size={20} tone="light" accessibilityLabel={t('common.loading')} />
          </View>
          <ViewerButton
            label={t('common.cancel')}
            disabled={disabled}
            onPress={() => actions.onAbandonPick(pick)}
          >
            <CloseIcon size={16} color={viewerColors.muted} />
          </ViewerButton>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The spinner box and the picture are 42 square like the `IconTile`, so a card keeps its height
 * when a pick turns into a file.
 */
const styles = StyleSheet.create({
  row: { gap: 8, paddingBottom: 8 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 6,
    paddingLeft: 7,
    borderRadius: 16,
    backgroundColor: viewerColors.slide,
  },
  arriving: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 42, height: 42, borderRadius: 10 },
  extension: { fontFamily: fonts.bodySemi, fontSize: 11, color: viewerColors.accent },
  texts: { maxWidth: 140, marginLeft: 10, gap: 2 },
  name: { fontFamily: fonts.bodyMedium, fontSize: 13, color: viewerColors.text },
  size: { fontSize: 12, color: viewerColors.muted },
});
