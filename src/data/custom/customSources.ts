import type { ConnectRequest } from '@/api/data/connections';
import { custom, type PgTable } from '@/api/data/custom';
import { sleep } from '@/lib/async/sleep';
import { apiEnabled } from '@/platform/network/service';
import { systemFor } from '../catalogue/systemFor';
import { connectToPoint, DEMO_PROBE_MS } from '../connections/demoSources';

const demoTable = (name: string, approx_rows: number): PgTable => ({
  schema: 'public',
  name,
  approx_rows,
  too_big: false,
  large_table: false,
  incremental_supported: true,
  primary_key: ['id'],
  columns: [{ name: 'id', type: 'bigint' }],
});

/** Stands in for the service in the offline demo. It has no address to share a spreadsheet with. */
const demo: Pick<typeof custom, 'meta' | 'sheetsProbe' | 'pgProbe' | 'pgPreview'> = {
  meta: async () => ({}),
  async sheetsProbe() {
    await sleep(DEMO_PROBE_MS);
    return { title: 'Google Sheets', tabs: [{ id: 0, title: 'Sheet1', rows_total: 120 }] };
  },
  async pgProbe() {
    await sleep(DEMO_PROBE_MS);
    return [demoTable('orders', 18_400), demoTable('customers', 960)];
  },
  pgPreview: async () => [['1'], ['2'], ['3']],
};

/** What the wizards ask about the user's spreadsheets and databases. */
export const customSources = apiEnabled ? custom : demo;

/** Its sources have no binding to follow. */
export async function connectInDemo(
  _orgId: string,
  { plugin_id, point_ids }: ConnectRequest,
): Promise<string[]> {
  await sleep(DEMO_PROBE_MS);
  const isDatabase = plugin_id === 'pgext';
  const { historyFrom } = systemFor({ id: plugin_id, title: '' });
  for (const pointId of point_ids)
    connectToPoint(
      isDatabase ? 'pgdb' : plugin_id,
      pointId,
      historyFrom,
      isDatabase ? 'syncing' : 'active',
    );
  return [];
}
