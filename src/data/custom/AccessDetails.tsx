import { StyleSheet, View } from 'react-native';
import type { CustomSourceMeta } from '@/api/data/custom';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';
import { CopyRow } from '../forms/wizardParts';
import type { Surface } from '../forms/wizardStyles';
import { customSources } from './customSources';

export type Access = ReturnType<typeof useAccess>;

/** What the user copies into their own system to let the service in. */
export const useAccess = () => useLoad('meta', customSources.meta);

type Props = {
  access: Access;
  rows: { name: keyof CustomSourceMeta; caption?: string }[];
  surface: Surface;
};

/** A value that the service doesn't give has no row: there is nothing right to show in its place. */
export function AccessDetails({ access: { data, status, retry }, rows, surface }: Props) {
  const t = useT();
  return (
    <>
      {rows.map(({ name, caption }) => {
        const value = data?.[name];
        return value ? (
          <CopyRow key={name} value={value} caption={caption} surface={surface} />
        ) : null;
      })}
      {!data && (
        <View style={styles.state}>
          <ResourceLoadState
            status={status}
            loadingText={t('common.loading')}
            errorText={t('csrc.metaFailed')}
            retryText={t('dash.retry')}
            onRetry={retry}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ state: { marginTop: 10 } });
