import { authHeader } from '../../api/tokens';
import { API_BASE } from '../../platform/network/service';
import { useSignedPicture } from '../../platform/network/authorizedImage';

/** The picture behind an avatar path, which names a place under the service's address. */
export function useAvatarSource(avatarUrl: string | null | undefined) {
  return useSignedPicture(
    avatarUrl ? { uri: API_BASE + avatarUrl, headers: authHeader(), cache: 'force-cache' } : null,
  );
}
