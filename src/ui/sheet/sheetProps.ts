import type { ReactNode } from 'react';

/** Wraps a sheet's content to render a screen over it; see `useModalOverlayRoute`. */
export type ModalHost = {
  renderContent: (content: ReactNode) => ReactNode;
  /** Gets the back key first; true when that closed the screen over the sheet. */
  onRequestClose: () => boolean;
};

export type SheetProps = {
  visible: boolean;
  /** Called once the sheet has closed, whoever closed it, unless it was reopened meanwhile. */
  onClose: () => void;
  title?: string;
  /** The sheet's analytics name, such as "dashboard_picker". */
  name?: string;
  children?: ReactNode;
  /** 86 % of the screen's height instead of the content's. */
  tall?: boolean;
  /** 94 % of it, under a title bar. */
  card?: boolean;
  /** Whether a card scales down the app behind it, on platforms that do so. */
  scaleApp?: boolean;
  /** There are unsaved changes: the sheet stays open and calls `onCloseAttempt` instead. */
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
  /** Called after the sheet has unmounted and another may open. */
  onDismissed?: () => void;
  modalHost?: ModalHost;
  /** Replaces a card's title bar. */
  header?: ReactNode;
  /** Rendered over the sheet and its backdrop. */
  overlay?: ReactNode;
  onOpened?: () => void;
};
