/*
 * Opens the system's share sheet and reduces its result to two outcomes; a failure rejects.
 */
import { Share } from 'react-native';
import type { ShareText } from './share.types';

export const shareText: ShareText = async (message) => {
  const { action } = await Share.share({ message });
  return action === Share.sharedAction ? 'shared' : 'dismissed';
};
