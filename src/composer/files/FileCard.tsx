/*
 * Draws the card for one file: its icon, name and, unless compact, a caption with the type label
 * and size. It holds no state and handles no presses; `OpenableFileCard` wraps it and passes
 * `loading` to show the spinner.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { cardBase, radii } from '@/ui/tokens/shape';
import { fileBadge } from '../attachments/fileTypes';
import { formatSize } from '../attachments/formatSize';
import { FileIcon } from './FileIcon';

export type FileCardProps = { name: string; size?: number | null; compact?: boolean };

export function FileCard(props: FileCardProps & { loading?: boolean }) {
  const { name, size, compact = false, loading = false } = props;
  const sizeText = useLocalized(formatSize)(size);
  // `formatSize` gives an empty string for a null or zero size, and the filter then drops it
  // together with its separator. A size of 2048 gives the label, a dot and "2 KB"; an unknown one
  // gives the label alone.
  const caption = [fileBadge(name).label, sizeText].filter(Boolean).join(' · ');
  return (
    <View style={[styles.card, compact && styles.compactCard]}>
      <FileIcon name={name} size={compact ? 30 : 38} />
      <Private style={styles.texts}>
        <AppText
          variant="bodyMedium"
          numberOfLines={1}
          style={compact ? styles.compactName : styles.name}
        >
          {name}
        </AppText>
        {!compact && <AppText variant="caption">{caption}</AppText>}
      </Private>
      {loading && <RainbowSpinner size={20} style={styles.spinner} />}
    </View>
  );
}

/**
 * The name's `maxWidth` is what makes a long name end in an ellipsis at 180, or 110 when compact.
 * The spinner's automatic left margin pushes it to the far edge of a card wider than its content.
 */
const styles = StyleSheet.create({
  card: {
    ...cardBase,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: radii.control,
  },
  compactCard: { paddingHorizontal: 10, paddingVertical: 8, borderRadius: 14 },
  texts: { flexShrink: 1, gap: 2 },
  name: { fontSize: 14, maxWidth: 180 },
  compactName: { fontSize: 13, maxWidth: 110 },
  spinner: { marginLeft: 'auto' },
});
