/**
 * `Promise.all` over `items`, with at most `limit` of them under way. Hundreds of requests started at once would block
 * a slow phone, and time out while they wait for a connection. After a failure no further one starts.
 */
export async function mapLimited<Item, Result>(
  items: readonly Item[],
  limit: number,
  work: (item: Item) => Promise<Result>,
): Promise<Result[]> {
  const results: Result[] = [];
  const left = [...items.entries()].reverse();

  async function runNext(): Promise<void> {
    const next = left.pop();
    if (!next) return;
    const [index, item] = next;
    try {
      results[index] = await work(item);
    } catch (error) {
      left.length = 0;
      throw error;
    }
    await runNext();
  }

  await Promise.all(Array.from({ length: limit }, runNext));
  return results;
}
