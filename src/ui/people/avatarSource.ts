import { useState } from 'react';
import { authHeader } from '@/api/tokens';
import { useAuthorizedSource } from '@/platform/network/authorizedImage';
import { API_BASE } from '@/platform/network/service';
import { isCachedPictureOld } from '@/session/replacedPictures';

/** The image source for an avatar path, which is relative to the API base and stays the same. */
export function useAvatarSource(avatarUrl: string | null | undefined) {
  // Decided once: a source that changes after loading would load again.
  const [isOld] = useState(() => Boolean(avatarUrl && isCachedPictureOld(avatarUrl)));
  const cache = isOld ? 'reload' : 'force-cache';
  return useAuthorizedSource(
    avatarUrl ? { uri: API_BASE + avatarUrl, headers: authHeader(), cache } : null,
  );
}
