/*
 * Shows just a header with a translated title and a back button above an empty background.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '../../i18n/translate';
import type { RouteName } from '../../lib/routes';
import { PushHeader } from './PushHeader';
import { colors } from '../tokens/colors';

/**
 * The name becomes part of the translation key, so each route allowed here needs a `screen.` text.
 */
type Props = { name: Exclude<RouteName, 'home'>; onBack: () => void };

/** Stands in for a screen whose feature is still to come. */
export function PlainScreen({ name, onBack }: Props) {
  const t = useT();
  return (
    <View style={styles.root}>
      <PushHeader title={t(`screen.${name}`)} onBack={onBack} />
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.bg } });
