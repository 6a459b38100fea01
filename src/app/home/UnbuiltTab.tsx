/*
 * Draws an empty screen in the background colour, with the tab's translated title as its header.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import { HOME_TABS, type HomeTab } from '../../ui/screen/homeTabs';
import { PushHeader, PushHeaderRootContext } from '../../ui/screen/PushHeader';
import { colors } from '../../ui/tokens/colors';

/** Stands in for a tab whose feature is still to come. */
export function UnbuiltTab({ tab }: { tab: HomeTab }) {
  const t = useT();
  // A tab that has no entry in `HOME_TABS` has no label, and the header is then left out.
  const label = HOME_TABS.find(({ key }) => key === tab)?.label;
  return (
    <View style={styles.root}>
      <PushHeaderRootContext value={true}>
        {label && <PushHeader title={t(label)} />}
      </PushHeaderRootContext>
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.bg } });
