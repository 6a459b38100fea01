/*
 * Finds every section file in the folder and shows either one of them or a list to choose from.
 * Preparation has to finish before the gallery is mounted, as it provides the fonts, the language
 * and the texts. The address gives the starting section and language; after that, presses in the
 * list change them in memory and leave the address as it was.
 */
import { lazy, Suspense, useState, type ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { loadAllTexts, setLocale, useLocale } from '@/i18n/locale';
import { isLocale, LOCALES } from '@/i18n/locales';
import { provideAppFonts } from '@/platform/display/appFonts';
import { TapGuard } from '@/platform/input/tapGuard';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';

/**
 * The pieces of the kit in their states, a section a file. The address says what is shown:
 * "?section=Button&locale=ky" mounts one section in one language and nothing else.
 */

type Section = { default: ComponentType };

// Each section is a bundle of its own, so that one in the making breaks no other.
const files = require.context('./sections', false, /\.tsx$/, 'lazy');
/**
 * The key is the file's name without its folder and ending: "./Button.tsx" becomes "Button". The
 * element is made here, but its file is fetched only when it is first rendered.
 */
const sections = new Map(
  files.keys().map((file) => {
    const Section = lazy(() => files<Promise<Section>>(file));
    return [file.replace(/^\.\/|\.tsx$/g, ''), <Section key={file} />];
  }),
);

const address = new URLSearchParams(window.location.search);

export async function prepare(): Promise<void> {
  // A missing or unknown language falls back to English.
  const asked = address.get('locale');
  provideAppFonts();
  await setLocale(isLocale(asked) ? asked : 'en');
  await loadAllTexts();
}

export function Gallery() {
  const [name, setName] = useState(address.get('section'));
  // No name and a name that fits no section both end up as undefined, and the list is shown for
  // either.
  const section = name === null ? undefined : sections.get(name);
  return (
    <GestureHandlerRootView style={styles.page}>
      <SafeAreaProvider>
        <TapGuard getRepeatable={() => ['Back']}>
          {section ? (
            <View testID={`section-${name}`} style={styles.page}>
              <Suspense>{section}</Suspense>
            </View>
          ) : (
            <Contents onChoose={setName} />
          )}
        </TapGuard>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

/**
 * Choosing a language here re-renders the list through the locale hook, which moves the highlight
 * to the new code.
 */
function Contents({ onChoose }: { onChoose: (name: string) => void }) {
  const locale = useLocale();
  return (
    <ScrollView contentContainerStyle={styles.contents}>
      <View style={styles.languages}>
        {LOCALES.map(({ code }) => (
          <Pressable key={code} onPress={() => setLocale(code)}>
            <AppText style={code === locale && styles.chosen}>{code}</AppText>
          </Pressable>
        ))}
      </View>
      {[...sections.keys()].map((name) => (
        <Pressable key={name} onPress={() => onChoose(name)}>
          <AppText>{name}</AppText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  contents: { padding: 24, gap: 16 },
  languages: { flexDirection: 'row', gap: 16 },
  chosen: { color: colors.brand },
});
