import { loadRemoteAttachment } from '@/composer/files/attachmentFiles';
import { useLoad } from '@/lib/async/useLoad';
import { files } from '@/platform/files/files';
import type { RemoteImage } from './deckFiles';

/** A picture on our API, through the private cache. Only another URL loads again. */
export function useRemoteImage(image: RemoteImage | null): { uri: string | null; failed: boolean } {
  const { data, status } = useLoad(image?.url ?? null, async () =>
    image ? files.loadableUri(await loadRemoteAttachment(image)) : null,
  );
  return { uri: data ?? null, failed: status === 'error' };
}
