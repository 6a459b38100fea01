/*
 * Lays out the top bar of a viewer as a row whose two side columns have the same fixed width, so
 * the title between them stays centred whether or not an action is passed. The title is drawn
 * inside `Private` and takes at most two lines.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { CloseIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { ViewerButton } from './ViewerButton';
import { viewerColors } from './viewerColors';

type Props = {
  title: string;
  closeLabel: string;
  onClose: () => void;
  /**
   * A lower bound, not a fixed height: the close button keeps the bar at 44 or more even when a
   * smaller value is passed.
   */
  minHeight?: number;
  action?: ReactNode;
};

/** A close button, a centred title and room for one action. */
export function ViewerHeader({ title, closeLabel, onClose, minHeight = 62, action }: Props) {
  return (
    <View style={[styles.bar, { minHeight }]}>
      <View style={styles.side}>
        <ViewerButton label={closeLabel} onPress={onClose}>
          <CloseIcon size={23} color={viewerColors.text} />
        </ViewerButton>
      </View>
      <Private style={styles.middle}>
        <AppText role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
      </Private>
      <View style={styles.side}>{action}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
  side: { width: 66, alignItems: 'flex-start' },
  middle: { flex: 1 },
  title: {
    fontFamily: fonts.bodySemi,
    fontSize: 16,
    lineHeight: 21,
    textAlign: 'center',
    color: viewerColors.text,
  },
});
