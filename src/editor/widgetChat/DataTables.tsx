import { StyleSheet } from 'react-native';
import { firstDashboard } from '../../api/dashboards/firstDashboard';
import { useLoad } from '../../lib/async/useLoad';
import { Skeleton } from '../../ui/placeholders/Skeleton';
import { NameTags } from '../catalog/NameTags';

/** The data that new widgets can be built from. */
export function DataTables({ orgId }: { orgId: string }) {
  const { status, data } = useLoad(orgId, async () => {
    const { sources } = await firstDashboard.context(orgId);
    return sources
      .flatMap(({ tables }) => tables)
      .map((table) => table.description || table.display_name || table.name);
  });
  if (status !== 'loading') return <NameTags names={data ?? []} />;
  return [0, 1].map((bar) => (
    <Skeleton key={bar} width="100%" height={38} style={styles.waiting} />
  ));
}

const styles = StyleSheet.create({ waiting: { opacity: 0.38 } });
