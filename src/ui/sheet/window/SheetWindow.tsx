/*
 * Hosts a sheet in a modal window and decides what closes it: the parent's `visible`, the back
 * key, the sheet's top or a tap on the backdrop. Each of them turns `open` false; the panel then
 * springs down and calls `onClose` once it rests. Contexts tell the content whether the sheet has
 * opened, collect the footer space that the toasts keep clear, and let an overlay claim the back
 * key.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { FocusArea } from '@/platform/accessibility/focusArea';
import { ModalWindow } from '@/platform/display/modalWindow';
import { useUnloadGuard } from '@/platform/system/unloadGuard';
import { ToastHost } from '../../feedback/ToastHost';
import { SheetFooterSpaceContext, useSheetFooterSpace } from '../../screen/footerSpace';
import type { SheetProps } from '../sheetProps';
import { SheetCoverContext } from './sheetCover';
import { SheetOpenedContext, useSheetOpened } from './sheetOpened';
import { SheetPanel } from './SheetPanel';
import { useSheetViewed } from './sheetViewed';

/** One presentation of a sheet: its modal and content. `onClose` is called when it has settled closed. */
export default function SheetWindow(props: SheetProps) {
  const { visible, title, name, dirty, onCloseAttempt, onBack, modalHost, overlay } = props;
  const [closing, setClosing] = useState(false);
  // `closing` goes back to false only with a new mount, so a sheet the user closed stays closed
  // even while the parent still passes `visible`.
  const open = visible && !closing;
  const { opened, settle } = useSheetOpened(open, props.onOpened);
  const { space, report } = useSheetFooterSpace();
  // Kept in state because `FocusArea` has to render again when a cover comes or goes.
  const [closeCover, setCloseCover] = useState<(() => void) | null>(null);
  useSheetViewed(name);
  useUnloadGuard(dirty === true);

  function askToClose() {
    // A dirty sheet stays open and leaves the decision to `onCloseAttempt`; without that callback
    // nothing happens.
    if (dirty) onCloseAttempt?.();
    else setClosing(true);
  }

  function goBack() {
    // Back goes to the first taker in this order: the modal host, the cover, the sheet's own back
    // step, closing. While the sheet is animating out, none of them gets it.
    if (!open || modalHost?.onRequestClose()) return;
    if (closeCover) closeCover();
    else if (onBack) onBack();
    else askToClose();
  }

  // Wrapped, since a state setter would call the function itself.
  const takeCover = useCallback((close: (() => void) | null) => setCloseCover(() => close), []);

  // The overlay stands beside the `FocusArea`, not in it, or it would become inert along with the
  // sheet it covers.
  const content = (
    <>
      <FocusArea active={!closeCover}>
        <SheetPanel
          {...props}
          open={open}
          onOpened={settle}
          onAskToClose={askToClose}
          onPressBackdrop={() => !dirty && setClosing(true)}
        />
      </FocusArea>
      <SheetCoverContext value={takeCover}>{overlay}</SheetCoverContext>
    </>
  );
  return (
    <ModalWindow label={title} onBack={goBack}>
      <GestureHandlerRootView style={styles.window}>
        <SheetFooterSpaceContext value={report}>
          <SheetOpenedContext value={opened}>
            {modalHost ? modalHost.renderContent(content) : content}
          </SheetOpenedContext>
        </SheetFooterSpaceContext>
        <ToastHost footerSpace={space} />
      </GestureHandlerRootView>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
