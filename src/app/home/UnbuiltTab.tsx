import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import { PushHeader } from '../../ui/screen/PushHeader';
import { HOME_TABS, type HomeTab } from '../../ui/screen/homeTabs';

/** Stands in for a tab whose feature is still to come. */
export function UnbuiltTab({ tab }: { tab: HomeTab }) {
  const t = useT();
  const label = HOME_TABS.find(({ key }) => key === tab)?.label;
  return <View style={styles.whole}>{label && <PushHeader title={t(label)} />}</View>;
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
