import { authHeader } from '../../api/tokens';
import { API_BASE } from '../../platform/network/service';
import { useAuthorizedSource } from '../../platform/network/authorizedImage';
import { usePictureReplacements } from '../../session/replacedPictures';

/** The image source for an avatar path, which is relative to the API base. */
export function useAvatarSource(avatarUrl: string | null | undefined) {
  const cache = usePictureReplacements(avatarUrl) > 0 ? 'reload' : 'force-cache';
  return useAuthorizedSource(
    avatarUrl ? { uri: API_BASE + avatarUrl, headers: authHeader(), cache } : null,
  );
}
