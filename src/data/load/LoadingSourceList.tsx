/*
 * Renders one row per loading source, finds the system entry for each, and adds the names of its
 * points as a caption where that helps.
 */
import { StyleSheet } from 'react-native';
import { usePoints } from '@/session/points';
import { RowGroup } from '@/ui/lists/RowGroup';
import type { SystemEntry } from '../catalogue/systemEntry';
import { systemForConnection } from '../connections/sourceItem';
import { LogoRowSeparator } from '../layout/LogoRow';
import { LoadingSourceRow } from './LoadingSourceRow';
import type { LoadingSource } from './loadingSources';

type Props = { sources: LoadingSource[]; systems?: SystemEntry[] };

/** The sources whose data is arriving. Their points tell several of them apart. */
export function LoadingSourceList({ sources, systems = [] }: Props) {
  // These are the session's points; the sources carry ids alone.
  const points = usePoints();

  function pointNames({ pointIds }: LoadingSource) {
    // With a single source or a single point the names would distinguish nothing, so the rows go
    // without a caption.
    if (sources.length < 2 || points.length < 2) return undefined;
    // Filtering `points` rather than mapping `pointIds` keeps the session's order and skips ids
    // that it does not know.
    const served = points.filter(({ id }) => pointIds.includes(id));
    return served.map(({ name }) => name).join(', ');
  }

  return (
    <RowGroup separator={<LogoRowSeparator />} style={styles.spaced}>
      {sources.map((source) => (
        <LoadingSourceRow
          key={source.bindingId}
          source={source}
          sys={systemForConnection(source, systems)}
          caption={pointNames(source)}
        />
      ))}
    </RowGroup>
  );
}

const styles = StyleSheet.create({ spaced: { marginTop: 14 } });
