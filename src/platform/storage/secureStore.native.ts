/*
 * Keeps texts in the system's secure storage under two access levels: the asynchronous methods
 * need an unlocked device, while the synchronous pair for the start needs just one unlock since
 * the device booted. These levels apply to the iOS keychain.
 */
import * as SecureStore from 'expo-secure-store';
import type { SecureStore as Twin } from './secureStore.types';

const session = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };
const atStart = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const secureStore: Twin = {
  get: (key) => SecureStore.getItemAsync(key, session),
  set: (key, value) => SecureStore.setItemAsync(key, value, session),
  remove: (key) => SecureStore.deleteItemAsync(key, session),
  readAtStart: (key) => SecureStore.getItem(key, atStart),
  writeForStart: (key, value) => SecureStore.setItem(key, value, atStart),
};
