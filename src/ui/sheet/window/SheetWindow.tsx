import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ModalWindow } from '../../../platform/modalWindow';
import { ToastHost } from '../../feedback/ToastHost';
import { SheetFooterSpaceContext, useSheetFooterSpace } from '../footerSpace';
import type { SheetProps } from '../Sheet';
import { SheetOpenedContext, useSheetOpened } from './sheetOpened';
import { SheetPanel } from './SheetPanel';
import { useSheetViewed } from './sheetViewed';

/** One showing of a sheet: its window and what stands in it. `onClose` is called when it has come to rest closed. */
export function SheetWindow(props: SheetProps) {
  const { visible, title, name, dirty, onCloseAttempt, onBack, modalHost, overlay } = props;
  const [left, setLeft] = useState(false);
  const open = visible && !left;
  const { opened, settle } = useSheetOpened(open, props.onOpened);
  const { space, report } = useSheetFooterSpace();
  useSheetViewed(name);

  function askToClose() {
    if (dirty) onCloseAttempt?.();
    else setLeft(true);
  }

  function goBack() {
    if (!open || modalHost?.onRequestClose()) return;
    if (onBack) onBack();
    else askToClose();
  }

  const content = (
    <>
      <SheetPanel
        {...props}
        open={open}
        onOpened={settle}
        onAskToClose={askToClose}
        onPressBackdrop={() => !dirty && setLeft(true)}
      />
      {overlay}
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
