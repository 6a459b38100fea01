/*
 * Waits for the locale, then connects the native update to a screen: its store state is turned
 * into texts, and a press goes back to its act method. The animated page comes first; once it
 * fails, the plain screen replaces it for the rest of the mount.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { initLocale } from '@/i18n/locale';
import { useLocalized } from '@/i18n/useLocalized';
import { useStoreSelector } from '@/lib/state/store';
import { onAppActiveChange } from '@/ui/timing/appActive';
import { createNativeUpdate } from './nativeUpdate';
import { BACKDROP, PlainScreen } from './PlainScreen';
import { recheck } from './recheck';
import { UpdatePage } from './UpdatePage';
import { updateView } from './updateView';

export function UpdateScreen() {
  const [hasLanguage, setHasLanguage] = useState(false);
  useEffect(() => {
    const proceed = () => setHasLanguage(true);
    // A failed locale load proceeds too, or the user would be left with a bare backdrop.
    initLocale().then(proceed, proceed);
  }, []);
  useEffect(
    () =>
      onAppActiveChange((active) => {
        if (active) void recheck();
      }),
    [],
  );

  return <View style={styles.backdrop}>{hasLanguage && <Update />}</View>;
}

function Update() {
  const [update] = useState(() => createNativeUpdate());
  const [isPlain, setPlain] = useState(false);
  const state = useStoreSelector(update.state, (current) => current);
  const view = useLocalized(updateView)(state, update.inApp);
  // start returns its own stop function, which becomes the cleanup, so unmounting cancels a
  // running download.
  useEffect(() => update.start(), [update]);

  if (isPlain) return <PlainScreen view={view} onPress={update.act} />;
  return <UpdatePage view={view} onPress={update.act} onFailed={() => setPlain(true)} />;
}

const styles = StyleSheet.create({ backdrop: { flex: 1, backgroundColor: BACKDROP } });
