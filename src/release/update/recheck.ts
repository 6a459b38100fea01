import { loadTokens } from '@/api/tokens';
import { refreshMe } from '@/session/me';

/** Asks for the required build again: when the service has lifted it, the app reloads into its main root. */
export async function recheck(): Promise<void> {
  try {
    if (await loadTokens()) await refreshMe();
  } catch {}
}
