/*
 * Shows one demo feed entry in a card sheet, with its picture, title and body read straight from
 * the entry. The parent owns the entry: a non-null one opens the sheet, and `onClose` asks the
 * parent to clear it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { radii } from '@/ui/tokens/shape';
import type { PulseFeedEntry } from '../feed/feedEntry';

/** An entry of the offline demo's feed, which has no notification behind it. */
export function DemoEntrySheet({
  entry,
  onClose,
}: {
  /**
   * Null hides the sheet, but its content is still rendered, hence the optional access to each
   * field below.
   */
  entry: PulseFeedEntry | null;
  onClose: () => void;
}) {
  const t = useT();
  // The content keeps at least 46 below it: an inset of 0 counts as 16, plus 30. An inset of 34
  // gives 64.
  const { bottom } = useSafeAreaInsets();
  return (
    <Sheet
      card
      visible={entry !== null}
      name="report_preview"
      title={t('pulse.previewTitle')}
      onClose={onClose}
    >
      <SheetScroll
        contentContainerStyle={{ padding: 20, paddingBottom: Math.max(bottom, 16) + 30 }}
      >
        <Private>
          {entry?.picture && (
            <View style={styles.frame}>
              <Image source={entry.picture} style={styles.picture} />
            </View>
          )}
          <AppText role="heading" variant="title" style={styles.title}>
            {entry?.title}
          </AppText>
          <AppText style={styles.body}>{entry?.body}</AppText>
        </Private>
      </SheetScroll>
    </Sheet>
  );
}

/**
 * The frame's aspect ratio makes the picture square at whatever width the sheet has, and its
 * hidden overflow is what rounds the picture's corners.
 */
const styles = StyleSheet.create({
  frame: { aspectRatio: 1, marginBottom: 20, borderRadius: radii.card, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  title: { fontSize: 22, lineHeight: 28 },
  body: { marginTop: 8, fontSize: 16, lineHeight: 23, color: colors.textSecondary },
});
