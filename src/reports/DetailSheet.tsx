/*
 * Shows one feed item in a sheet. Attachments rule out the other forms; without them a
 * 'source_health' item with usable entries becomes a digest, and the rest falls back to Markdown.
 * Opening a point from the digest leads out of the sheet in steps: the navigation is put aside,
 * the owner is asked to close, and the sheet runs what was put aside once it is dismissed.
 */
import { StyleSheet } from 'react-native';
import type { NotificationAttachment } from '@/api/assistant/reports';
import { useT } from '@/i18n/translate';
import { canManageOperationalData } from '@/lib/roles';
import { useCurrentOrgObject } from '@/session/currentOrg';
import type { FeedItem } from '@/session/feedItem';
import { Private } from '@/ui/feedback/Private';
import { Markdown } from '@/ui/markdown/Markdown';
import { useFollowUp } from '@/ui/sheet/followUp';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { parseDigestItems } from './digest/digestItems';
import { SourceHealthDigest } from './digest/SourceHealthDigest';
import { PresentationAttachmentCard } from './files/PresentationAttachmentCard';

type Props = {
  visible: boolean;
  /**
   * With null the sheet has an empty title and no content.
   */
  item: FeedItem | null;
  /** Stands in for the attachment with its id. */
  deck: NotificationAttachment | undefined;
  /**
   * The id of the attachment whose card shows as busy.
   */
  busyId: string | null;
  testID?: string;
  /**
   * Receives the deck, not the item's own file, where the deck has taken its place.
   */
  onOpenFile: (attachment: NotificationAttachment) => void;
  onOpenPoint?: (orgId: string, pointId: string) => void;
  onClose: () => void;
};

/** A notification's files, or else its digest of troubled sources, or else its text. */
export function DetailSheet({
  visible,
  item,
  deck,
  busyId,
  testID,
  onOpenFile,
  onOpenPoint,
  onClose,
}: Props) {
  const t = useT();
  const org = useCurrentOrgObject();
  const followUp = useFollowUp();

  // Replaces by id and keeps the order: files 1 and 2 with a deck of id 2 give file 1, then the
  // deck. A deck whose id is not among the files adds nothing.
  const attachments = item?.attachments.map((file) => (file.id === deck?.id ? deck : file)) ?? [];
  const digest =
    item?.kind === 'source_health' && attachments.length === 0
      ? parseDigestItems(item.sourceItems)
      : [];
  // A digest without entries counts as none, so the item's text is shown instead of an empty list.
  const isDigest = digest.length > 0;

  function openPoint(pointId: string) {
    // Without a handler or an organization the press does nothing, and the sheet stays open.
    if (!onOpenPoint || !org) return;
    // A screen pushed now would open under the sheet.
    followUp.later(() => onOpenPoint(org.id, pointId));
    // Comes after the navigation is registered, so that it is already waiting when the sheet
    // reports its dismissal.
    onClose();
  }

  return (
    <Sheet
      card
      name="report_detail"
      visible={visible}
      title={isDigest ? t('mng.data.sheetTitle') : (item?.title ?? '')}
      backgroundColor={isDigest ? colors.bg : undefined}
      bodyPadded={false}
      // A sheet reports every close, also the one that its owner asked for.
      onClose={() => visible && onClose()}
      onDismissed={followUp.run}
    >
      <SheetScroll testID={testID} contentContainerStyle={styles.content}>
        <Private>
          {attachments.map((file) => (
            <PresentationAttachmentCard
              key={file.id}
              attachment={file}
              busy={file.id === busyId}
              onPress={() => onOpenFile(file)}
            />
          ))}
          {item && isDigest && (
            <SourceHealthDigest
              title={item.title}
              orgName={org?.name}
              items={digest}
              onOpenPoint={canManageOperationalData(org?.role) ? openPoint : undefined}
            />
          )}
          {item && !isDigest && attachments.length === 0 && <Markdown>{item.md}</Markdown>}
        </Private>
      </SheetScroll>
    </Sheet>
  );
}

/**
 * The sheet's own body padding is switched off above, so the side margins come from here.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 32 },
});
