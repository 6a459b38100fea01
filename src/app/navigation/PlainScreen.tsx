/*
 * Fills the screen with the background colour under a header whose title is looked up by route
 * name, so `pass` needs a text under `screen.pass`. Leaving is up to the `onBack` it is given.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import type { RouteName } from '../../lib/routes';
import { PushHeader } from '../../ui/screen/PushHeader';
import { colors } from '../../ui/tokens/colors';

type Props = { name: Exclude<RouteName, 'home'>; onBack: () => void };

/** Stands in for a screen whose feature is still to come. */
export function PlainScreen({ name, onBack }: Props) {
  const t = useT();
  return (
    <View style={styles.whole}>
      <PushHeader title={t(`screen.${name}`)} onBack={onBack} />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1, backgroundColor: colors.bg } });
