/*
 * Builds screen components that show just a translated title and a back button.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import type { PushedRouteName, ScreenNavigation } from '../../lib/routes';
import { PushHeader } from '../screen/PushHeader';
import { colors } from '../tokens/colors';

/** A placeholder for a route whose feature isn't built yet. */
export function plainScreen(name: PushedRouteName) {
  // Every call creates a new component type, so call it once per route and outside rendering, or
  // React would remount the screen.
  return function PlainScreen({ navigation }: { navigation: ScreenNavigation }) {
    const t = useT();
    return (
      <View style={styles.root}>
        <PushHeader title={t(`screen.${name}`)} onBack={navigation.goBack} />
      </View>
    );
  };
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.bg } });
