import { useState } from 'react';
import { Modal } from 'react-native';
import { announce } from '../accessibility/announce';
import { BackKeyContext, createBackKey } from '../input/backKeyContext';
import type { ModalWindowProps } from './modalWindow.types';

export function ModalWindow({ label, onBack, children }: ModalWindowProps) {
  // An Android modal is a window of its own: `BackHandler` never hears of a back key pressed in it.
  const [backKey] = useState(createBackKey);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // React Native drops a modal's own label.
      onShow={() => (label ? announce(label) : undefined)}
      onRequestClose={() => {
        if (!backKey.press()) onBack();
      }}
    >
      <BackKeyContext value={backKey.listen}>{children}</BackKeyContext>
    </Modal>
  );
}
