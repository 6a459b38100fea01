import { Alert } from 'react-native';
import type { ShowSystemDialog } from './dialog.types';

export const showSystemDialog: ShowSystemDialog = ({ title, message, actions, onCancel }) => {
  Alert.alert(
    title,
    message,
    actions.map(({ label, destructive, onPress }) => ({
      text: label,
      style: destructive ? 'destructive' : 'default',
      onPress,
    })),
    { cancelable: true, onDismiss: onCancel },
  );
  return true;
};
