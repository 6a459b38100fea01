import { isApiError } from '@/lib/errorCode';

/**
 * Waits for the request that deletes the record `id`. One that a colleague has deleted already counts as done. A 404
 * may also mean that the user has lost access, so the list has to tell.
 */
export async function deleteListed(
  deletion: Promise<unknown>,
  id: string,
  list: () => Promise<readonly { id?: string | null }[]>,
): Promise<void> {
  try {
    await deletion;
  } catch (error) {
    if (!isApiError(error) || error.status !== 404) throw error;
    const left = await list().catch(() => null);
    if (!left || left.some((record) => record.id === id)) throw error;
  }
}
