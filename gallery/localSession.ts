import { hasSession, saveTokens } from '@/api/tokens';

/** Signs the gallery in to the local service that serves it, with the tokens in its address. */
export async function signInFromAddress(): Promise<void> {
  // A second sign-in would remove what the page had stored before it was reloaded.
  if (await hasSession()) return;
  const address = new URLSearchParams(window.location.search);
  await saveTokens(address.get('access') ?? '', address.get('refresh') ?? '');
}
