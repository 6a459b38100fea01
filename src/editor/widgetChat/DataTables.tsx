/*
 * Loads an organisation's sources, flattens their tables into one list of names and shows them as
 * tags, with two bars in their place while loading.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { firstDashboard } from '@/api/dashboards/firstDashboard';
import { useLoad } from '@/lib/async/useLoad';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { NameTags } from '../catalog/NameTags';

type Props = { orgId: string; heading?: ReactNode };

/** The data that new widgets can be built from; nothing at all if there is none. */
export function DataTables({ orgId, heading }: Props) {
  const { status, data } = useLoad(orgId, async () => {
    const { sources } = await firstDashboard.context(orgId);
    // An empty description or display name is passed over too, since || skips empty strings.
    return sources
      .flatMap(({ tables }) => tables)
      .map((table) => table.description || table.display_name || table.name);
  });
  if (status === 'loading')
    return [0, 1].map((bar) => (
      <Skeleton key={bar} width="100%" height={38} style={styles.waiting} />
    ));
  // Covers a load that ended without data as well as an empty list, and leaves out the heading, so
  // it never stands alone.
  if (!data?.length) return null;
  return (
    <>
      {heading}
      <NameTags names={data} />
    </>
  );
}

const styles = StyleSheet.create({ waiting: { opacity: 0.38 } });
