import { Alert } from 'react-native';
import { DOUBLE_TAP_MS, HARMLESS_MS } from '../input/tapHistory';
import type { ShowSystemDialog } from './dialog.types';

let shown = 0;

export const showSystemDialog: ShowSystemDialog = (dialog) => {
  const { title, message, actions, onCancel } = dialog;
  const shownAt = performance.now();
  shown += 1;
  const own = shown;

  /**
   * The system's window never tells of its touches: an impatient finger answers a question that nobody has read, and
   * is asked again. A dialog that a later one has taken the place of stays dismissed.
   */
  const whenRead =
    (act?: () => void, destructive = false) =>
    () => {
      // Who knows a menu picks from it quickly.
      const readingMs = destructive ? DOUBLE_TAP_MS : HARMLESS_MS;
      if (own === shown && performance.now() - shownAt < readingMs) showSystemDialog(dialog);
      else act?.();
    };

  Alert.alert(
    title,
    message,
    actions.map(({ label, destructive, onPress }) => ({
      text: label,
      style: destructive ? 'destructive' : 'default',
      onPress: whenRead(onPress, destructive),
    })),
    { cancelable: true, onDismiss: whenRead(onCancel) },
  );
  return true;
};
