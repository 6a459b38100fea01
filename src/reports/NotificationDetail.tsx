/*
 * Picks the view that shows a feed item and keeps that choice stable while a report's preparation
 * ends. The outer component passes the opened item through the preparation hook and, in modal
 * presentation, moves a report seen in preparation into its own ViewerModal. The inner component
 * takes the first view that fits: the preparation view, the landscape reader, or the portrait
 * story with a detail sheet. What is zoomed, edited or open as text lives in useDeckView, and the
 * views write back through its `patch`. The editor is drawn as an overlay of the current deck
 * viewer, so that both share one motion.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { canManageOperationalData } from '@/lib/roles';
import { useCurrentOrgId, useCurrentOrgObject } from '@/session/currentOrg';
import type { FeedItem } from '@/session/feedItem';
import { trackReportView } from '@/session/memberActivity';
import { ReportEditor } from './deckEditor/ReportEditor';
import { DetailSheet } from './DetailSheet';
import { useAttachmentOpener } from './files/useAttachmentOpener';
import { ReportPreparationView } from './preparation/ReportPreparationView';
import { useReportPreparation } from './preparation/useReportPreparation';
import { LandscapePresentationReader } from './reader/LandscapePresentationReader';
import { PortraitPresentationStory } from './story/PortraitPresentationStory';
import { useDeckView } from './useDeckView';
import type { PresentationMotion } from './viewer/reportPresentationMotion';
import { ViewerModal, type ViewerPresentation } from './viewer/ViewerModal';

type Props = {
  /** Null shows nothing. Keep the detail mounted meanwhile: its sheet has to animate out. */
  item: FeedItem | null;
  presentation?: ViewerPresentation;
  /** Opens with the deck editor on the first slide. */
  initialEditing?: boolean;
  /** The host leaves a downward drag to the system's zoom dismissal. */
  nativeDismiss?: boolean;
  /** Told whether the viewer is in front, with no editor, sheet or zoomed slide over it. */
  onViewerActive?: (active: boolean) => void;
  onClose: () => void;
  /** Opens a point of the source-health digest, once the sheet has gone. */
  onOpenPoint?: (orgId: string, pointId: string) => void;
  sheetTestID?: string;
};

const REPORT_KINDS = ['ai_report', 'ai_reports'];

/** Shows one notification: its deck, its files, its digest, its text, or that its report is being prepared. */
export default function NotificationDetail(props: Props) {
  const { item: opened, presentation = 'modal' } = props;
  const { item, connectionLost } = useReportPreparation(opened, useCurrentOrgId());

  const reportId = opened && REPORT_KINDS.includes(opened.kind) ? opened.id : null;
  // Keyed by id rather than by object, so a refreshed copy of the same report does not count as
  // another view.
  useEffect(() => {
    if (reportId) trackReportView(reportId);
  }, [reportId]);

  // Once seen in preparation it stays in that modal, so that its deck takes the view's place without a flash.
  const [preparedId, setPreparedId] = useState<string | null>(null);
  // A report r1 in preparation gives r1 here. When its preparation clears, r1 still equals
  // `preparedId`, so it stays wrapped. Closing, or opening another item that is already finished,
  // brings this back to null.
  const wrappedId = item && (item.preparation || item.id === preparedId) ? item.id : null;
  // Set during render, so React renders again before it shows the old choice. The comparison ends
  // the loop once both ids agree.
  if (wrappedId !== preparedId) setPreparedId(wrappedId);
  const wrapped = presentation === 'modal' && wrappedId !== null;

  const shared = { ...props, connectionLost };
  return (
    <>
      <ViewerModal animation="slide" onBack={props.onClose}>
        {wrapped && <NotificationDetailContent {...shared} item={item} presentation="screen" />}
      </ViewerModal>
      <NotificationDetailContent
        {...shared}
        item={wrapped ? null : item}
        presentation={presentation}
      />
    </>
  );
}

type ContentProps = Props & { presentation: ViewerPresentation; connectionLost: boolean };

function NotificationDetailContent(props: ContentProps) {
  const { item, presentation } = props;
  const org = useCurrentOrgObject();
  // Without an organisation nobody may edit, and `initialEditing` is then ignored as well.
  const mayEdit = !!org && canManageOperationalData(org.role);
  const opener = useAttachmentOpener(item?.id);
  const view = useDeckView(item, {
    initialEditing: mayEdit && !!props.initialEditing,
    handlesBackKey: presentation === 'screen',
  });
  const { deck, textOpen } = view;
  // The role may be taken away while the editor is open.
  const editing = view.editing && mayEdit;

  const viewerActive = !editing && !textOpen && !view.zoomed;
  // An effect event reads the host's latest callback, so a new function from the host does not
  // report the same state again.
  const reportActive = useEffectEvent((active: boolean) => props.onViewerActive?.(active));
  useEffect(() => void reportActive(viewerActive), [viewerActive]);

  // The opener is abandoned before the host hears of the close, whichever view asked for it.
  function close() {
    opener.abandon();
    props.onClose();
  }

  // The key joins organisation, item and deck, so a change of any of them mounts a fresh editor
  // instead of carrying state over. Without an explicit `editorIndex` it starts on the slide that
  // the viewer's motion has active.
  function renderEditor(motion: PresentationMotion) {
    if (!item || !deck || !org || !mayEdit) return null;
    return (
      <ReportEditor
        key={`${org.id}/${item.id}/${deck.id}`}
        identity={{ orgId: org.id, notificationId: item.id, artifactId: deck.id }}
        attachment={deck}
        initialIndex={view.editorIndex ?? motion.activeIndex}
        active={editing}
        motion={motion}
        onClose={view.closeEditor}
        onUpdate={(edited) => view.patch({ edited })}
      />
    );
  }

  // A deck wins over the preparation: as soon as one exists, the viewers below take over even if
  // `preparation` is still set.
  if (item?.preparation && !deck) {
    return (
      <ReportPreparationView
        title={item.title}
        preparation={item.preparation}
        connectionLost={props.connectionLost}
        onClose={close}
      />
    );
  }

  // Common to both deck viewers. `busy` reacts to the deck's own file, not to another attachment
  // that is being opened.
  const viewer = {
    presentation,
    editing,
    busy: !!deck && opener.busyId === deck.id,
    onClose: close,
  };
  const share = () => deck && opener.open(deck, true);

  // A null item falls through to the return at the end, which stays mounted with nothing visible.
  if (item && deck?.orientation === 'landscape') {
    return (
      <LandscapePresentationReader
        {...viewer}
        attachment={deck}
        title={item.title}
        selection={view.selection}
        onSelect={view.selectSlide}
        onShare={share}
        onOpenPdf={() => opener.open(deck)}
        onZoomChange={(zoomed) => view.patch({ zoomed })}
        onEdit={mayEdit ? view.openEditor : undefined}
        overlay={renderEditor}
      />
    );
  }

  // Used twice. Over a portrait deck it shows the text, and closing it returns to the deck.
  // Without a deck it is the whole detail, and closing it closes the notification. The second use
  // requires `!deck`, so it gives way once a deck appears.
  const renderSheet = (visible: boolean, onClose: () => void) => (
    <DetailSheet
      visible={visible}
      item={item}
      deck={deck}
      busyId={opener.busyId}
      testID={props.sheetTestID}
      onOpenFile={opener.open}
      onOpenPoint={props.onOpenPoint}
      onClose={onClose}
    />
  );

  return (
    <>
      <PortraitPresentationStory
        {...viewer}
        visible={!!deck}
        attachment={deck}
        title={item?.title}
        nativeDismiss={props.nativeDismiss}
        suspended={textOpen || editing}
        onDownload={share}
        onViewText={() => view.patch({ textOpen: true })}
        onEdit={mayEdit ? view.openEditor : undefined}
        overlay={(motion) => (
          <>
            {renderEditor(motion)}
            {renderSheet(textOpen, () => view.patch({ textOpen: false }))}
          </>
        )}
      />
      {renderSheet(!!item && !deck, close)}
    </>
  );
}
