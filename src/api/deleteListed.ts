import { isApiError } from '@/lib/errorCode';
import { api } from './client';

/**
 * Deletes the record `id` at `url`. One that a colleague has deleted already counts as done. A 404 may also mean that
 * the user has lost access, so the list has to tell.
 */
export async function deleteListed(
  url: string,
  id: string,
  list: () => Promise<readonly { id?: string | null }[]>,
  request: Parameters<typeof api>[1] = { method: 'DELETE' },
): Promise<void> {
  try {
    await api(url, { changes: url, ...request });
  } catch (error) {
    if (!isApiError(error) || error.status !== 404) throw error;
    const left = await list().catch(() => null);
    if (!left || left.some((record) => record.id === id)) throw error;
  }
}

/** For a request that removes the user from the record instead of deleting it. */
export const LEAVING = { method: 'POST', repeats: true, deletes: true } as const;
