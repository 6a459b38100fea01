/*
 * Turns a table entry into a component that fetches its code on demand. The loading and failure
 * states are framed by a header, so a slow or offline load can't trap the user.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PushedRouteName, ScreenProps } from '@/lib/routes';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { ScreenSpinner } from '@/ui/lazy/ScreenSpinner';
import { PushHeader } from '@/ui/screen/PushHeader';
import { colors } from '@/ui/tokens/colors';
import type { Route } from './routeTable';

/** A route's screen. While it loads, and when it fails, a header offers the way back. */
export function lazyRoute({ load }: Route<PushedRouteName>) {
  return lazyScreen(load, <ScreenSpinner />, { frame: withBackButton });
}

function withBackButton(state: ReactNode, { navigation }: ScreenProps<PushedRouteName>) {
  // `goBack` can be passed on without its object because `screenNavigation` builds it as a closure
  // that doesn't use `this`.
  return (
    <View style={styles.root}>
      <PushHeader material onBack={navigation.goBack} />
      {state}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.bg } });
