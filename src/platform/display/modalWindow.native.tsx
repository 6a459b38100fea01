import { Modal } from 'react-native';
import type { ModalWindowProps } from './modalWindow.types';

export function ModalWindow({ label, onBack, children }: ModalWindowProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={onBack}
    >
      {children}
    </Modal>
  );
}
