/*
 * Downloads a picture with its headers and offers it as an object URL. The effect runs for each
 * new `uri` and stores the result together with that `uri`; the render compares the two, so a
 * picture loaded for another address is not shown.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { ImageRequest, UseAuthorizedSource } from './authorizedImage.types';

type Loaded = { uri: string; url: string | null };

/** `<img>` can't send headers, so the image is fetched into a blob. */
export const useAuthorizedSource: UseAuthorizedSource = (request) => {
  const uri = request?.uri;
  const [loaded, setLoaded] = useState<Loaded | null>(null);
  // Sees the newest headers without being a dependency: a new request object with the same `uri`
  // starts no second download.
  const fetchNewest = useEffectEvent((signal: AbortSignal) =>
    request ? fetchPicture(request, signal) : null,
  );

  useEffect(() => {
    if (uri === undefined) return undefined;
    const leaving = new AbortController();
    let url: string | null = null;
    void fetchNewest(leaving.signal)?.then((picture) => {
      // An aborted download also ends in null, which would be stored as a failure.
      if (leaving.signal.aborted) return;
      url = picture && URL.createObjectURL(picture);
      setLoaded({ uri, url });
    });
    return () => {
      leaving.abort();
      if (url) URL.revokeObjectURL(url);
    };
  }, [uri]);

  if (loaded === null || loaded.uri !== uri) return { source: null, failed: false };
  return { source: loaded.url === null ? null : { uri: loaded.url }, failed: loaded.url === null };
};

async function fetchPicture({ uri, headers, cache }: ImageRequest, signal: AbortSignal) {
  try {
    const response = await fetch(uri, {
      headers,
      signal,
      // The browser's cache outlives a sign-out.
      cache: cache === 'only-if-cached' ? 'force-cache' : (cache ?? 'no-store'),
    });
    return response.ok ? await response.blob() : null;
  } catch {
    return null;
  }
}
