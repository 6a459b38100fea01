import { useState } from 'react';
import { useLoad } from '@/lib/async/useLoad';
import { files } from '@/platform/files/files';

/** The local file of a slide's picture. `key` names the picture; a new one loads again, and null none. */
export function useSlidePicture(key: string | null, load: () => Promise<string>) {
  const { status, data, retry } = useLoad(key, load);
  const [brokenKey, setBrokenKey] = useState<string | null>(null);
  const failed = status === 'error' || (key !== null && brokenKey === key);

  return {
    uri: failed ? undefined : data,
    failed,
    /** For the image's `onError`. The file is deleted, or a retry would find it in the cache. */
    markBroken() {
      if (data) files.remove(data).catch(() => {});
      setBrokenKey(key);
    },
    retry() {
      setBrokenKey(null);
      retry();
    },
  };
}
