/*
 * Draws one row for a file with its icon, name and size, and two buttons for viewing and sharing
 * it. The row and the buttons share the one result of `useFileActions`, so a tap on the row starts
 * the same opener as the view button and shows the same spinner. The row's press target lies
 * beneath the content, which lets touches through by `pointerEvents: 'none'`; the buttons are
 * drawn last and take their own touches.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { mimeFor, UNKNOWN_MIME } from '@/composer/attachments/fileTypes';
import { formatSize } from '@/composer/attachments/formatSize';
import type { FileSource } from '@/composer/files/attachmentFiles';
import { FileIcon } from '@/composer/files/FileIcon';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { absoluteFill, rowCard } from '@/ui/tokens/shape';
import { FileButtons } from './FileButtons';
import { useFileActions } from './useFileActions';

type Props = { name: string; size: number; mime: string; source: FileSource };

/** A file that an answer delivers. */
export function AgentFileCard({ name, size, mime, source }: Props) {
  const sizeText = useLocalized(formatSize)(size);
  // An empty or unknown MIME type is passed as null, which leaves `mimeFor` only the name to go
  // by.
  const actions = useFileActions(
    source,
    name,
    mimeFor(name, mime && mime !== UNKNOWN_MIME ? mime : null),
  );
  return (
    <View style={styles.card}>
      {/* Beside the buttons rather than around them: a screen reader can't reach a button inside another. */}
      <Pressable role="button" aria-label={name} style={absoluteFill} onPress={actions.view} />
      <Private aria-hidden style={styles.about}>
        <FileIcon name={name} />
        <View style={styles.texts}>
          <AppText variant="bodyMedium" numberOfLines={2}>
            {name}
          </AppText>
          {sizeText ? <AppText variant="caption">{sizeText}</AppText> : null}
        </View>
      </Private>
      <FileButtons {...actions} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...rowCard, alignItems: 'center' },
  about: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  texts: { flex: 1, gap: 2 },
});
