import { StyleSheet, View } from 'react-native';
import { custom, type CustomSourceMeta } from '../../api/data/custom';
import { useT } from '../../i18n/translate';
import { useLoad } from '../../lib/async/useLoad';
import { ResourceLoadState } from '../../ui/placeholders/ResourceLoadState';
import { CopyRow } from '../forms/wizardParts';
import type { Surface } from '../forms/wizardStyles';

type Props = { rows: { name: keyof CustomSourceMeta; caption?: string }[]; surface: Surface };

/** What the user copies into their own system to let the service in. */
export function AccessDetails({ rows, surface }: Props) {
  const t = useT();
  const { data, status, retry } = useLoad('meta', custom.meta);
  const incomplete = data && rows.some(({ name }) => !data[name]);
  return (
    <>
      {rows.map(({ name, caption }) => {
        const value = data?.[name];
        return value ? (
          <CopyRow key={name} value={value} caption={caption} surface={surface} />
        ) : null;
      })}
      {(!data || incomplete) && (
        <View style={styles.state}>
          <ResourceLoadState
            status={incomplete ? 'error' : status}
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
