import { useState, type ReactNode } from 'react';
import { useStableCallback } from '../../lib/stableCallback';
import { dismiss, followOwner, leave, present } from './window/presentation';
import { LazySheetWindow, useSheetAhead } from './window/LazySheetWindow';

/** Wraps what a sheet's window shows, to draw a screen over it; see `useModalOverlayRoute`. */
export type ModalHost = {
  renderContent: (content: ReactNode) => ReactNode;
  /** Asked first when the person wants to go back; true when that closed the screen over the sheet. */
  onRequestClose: () => boolean;
};

export type SheetProps = {
  visible: boolean;
  /** Called once the sheet has closed, whoever closed it; not when it was asked back meanwhile. */
  onClose: () => void;
  title?: string;
  /** What the product analytics call the sheet, such as "dashboard_picker". */
  name?: string;
  children?: ReactNode;
  /** 86 % of the screen's height instead of the content's. */
  tall?: boolean;
  /** 94 % of it, under a title bar. */
  card?: boolean;
  /** Whether a card may draw the app behind it smaller, on phones that do so. */
  scaleApp?: boolean;
  /** There is something to lose: the sheet doesn't close, and asks `onCloseAttempt` instead. */
  dirty?: boolean;
  onCloseAttempt?: () => void;
  /** Keeps a card's content off its edges. */
  bodyPadded?: boolean;
  /** Shows a card's back button, and takes the back key. */
  onBack?: () => void;
  showClose?: boolean;
  leadingClose?: boolean;
  backgroundColor?: string;
  /** Whether the sheet can be dragged by its content, too; swipes to the side always go to the content. */
  contentPanning?: boolean | 'vertical';
  /** Called when the sheet is gone for good and another may open. */
  onDismissed?: () => void;
  modalHost?: ModalHost;
  /** Stands in place of a card's title bar. */
  header?: ReactNode;
  /** Drawn over the sheet and the whole window around it. */
  overlay?: ReactNode;
  onOpened?: () => void;
};

const DISMISSED_AFTER_MS = 50;

export function Sheet(props: SheetProps) {
  useSheetAhead();
  const [sheet, setSheet] = useState(() => present(props.visible));
  const [drawn, setDrawn] = useState(props);

  const followed = followOwner(sheet, props.visible);
  if (followed !== sheet) setSheet(followed);
  // Owners often drop what a sheet shows as they hide it: it leaves with what it showed last.
  if (followed.phase === 'open' && drawn !== props) setDrawn(props);

  const finish = useStableCallback(() => {
    setSheet(dismiss);
    props.onDismissed?.();
  });

  const close = useStableCallback(() => {
    setSheet(leave);
    if (!sheet.reopen) props.onClose();
    setTimeout(finish, DISMISSED_AFTER_MS);
  });

  if (followed.phase === 'gone' || followed.phase === 'closed') return null;
  return (
    <LazySheetWindow
      key={followed.id}
      {...drawn}
      visible={followed.phase === 'open'}
      onClose={close}
    />
  );
}
