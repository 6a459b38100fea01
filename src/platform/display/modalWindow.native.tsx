import { useState } from 'react';
import { Modal } from 'react-native';
import { BackKeyContext } from '../input/backKeyContext';
import type { ModalWindowProps } from './modalWindow.types';

export function ModalWindow({ label, onBack, children }: ModalWindowProps) {
  const [backKey] = useState(createBackKey);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={() => {
        if (!backKey.press()) onBack();
      }}
    >
      <BackKeyContext value={backKey.listen}>{children}</BackKeyContext>
    </Modal>
  );
}

/** An Android modal is a window of its own: `BackHandler` never hears of a back key pressed in it. */
function createBackKey() {
  const handlers = new Set<() => boolean>();
  return {
    press: () => [...handlers].toReversed().some((handler) => handler()),
    listen(handler: () => boolean) {
      handlers.add(handler);
      return () => void handlers.delete(handler);
    },
  };
}
