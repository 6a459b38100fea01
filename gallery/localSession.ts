import { saveTokens } from '@/api/tokens';

/** Signs the gallery in to the local service that serves it, with the tokens in its address. */
export function signInFromAddress(): Promise<void> {
  const address = new URLSearchParams(window.location.search);
  return saveTokens(address.get('access') ?? '', address.get('refresh') ?? '');
}
