import { Linking } from 'react-native';
import { notifications } from './notifications';

/** True also where there are no pushes, or the lookup fails: there is then nothing for the user to turn on. */
export async function pushPermissionGranted(): Promise<boolean> {
  if (!notifications.available) return true;
  return notifications.permission().then(
    ({ granted }) => granted,
    () => true,
  );
}

/** Opens the app's page in the phone's settings. Offer it only after `pushPermissionGranted` said no. */
export function openAppSettings(): void {
  Linking.openSettings().catch(() => {});
}
