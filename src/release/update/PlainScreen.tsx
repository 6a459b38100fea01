/*
 * Shows the forced update with native components only: title, text, one button and a note. Apart
 * from the title, the wording comes ready-made in `view`, and pressing is left to the caller, so
 * the screen holds no update logic. It also takes down the splash screen when it appears.
 */
import { useEffect } from 'react';
import { Pressable, StatusBar, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import type { UpdateView } from '@/lib/pages/releasePage';
import { splash } from '@/platform/display/splash';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** Also the update page's own background, so that nothing flashes between the two. */
export const BACKDROP = '#0d1140';

/** The forced update without its page: the same texts and button. */
export function PlainScreen({ view, onPress }: { view: UpdateView; onPress: () => void }) {
  const t = useT();
  // In mode 'dl' the button ignores presses and stays dimmed, so the action can't be started a
  // second time from here. The caller enables it again by passing another mode.
  const isBusy = view.mode === 'dl';
  // Runs after the first commit, so the splash isn't hidden before this screen has been rendered;
  // the empty list keeps it from running again on each new `view`.
  useEffect(() => splash.hide(), []);

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <AppText role="heading" style={styles.title}>
        {t('release.update.title')}
      </AppText>
      <AppText style={styles.text}>{view.text}</AppText>
      <Pressable
        role="button"
        disabled={isBusy}
        onPress={onPress}
        style={({ pressed }) => [styles.button, (pressed || isBusy) && styles.dimmed]}
      >
        <AppText style={styles.label}>{view.button}</AppText>
      </Pressable>
      <AppText style={styles.note}>{view.note}</AppText>
    </View>
  );
}

/**
 * The radius of 27 is half the minimum height of 54, which gives the button round ends. The last
 * two digits of the long colours are opacity: c7 is 199 of 255, about 78% white, and b3 about 70%.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: BACKDROP },
  title: {
    fontFamily: fonts.bodyBold,
    fontSize: 30,
    lineHeight: 34,
    color: '#fff',
    textAlign: 'center',
  },
  text: { marginTop: 10, fontSize: 16, lineHeight: 22, color: '#ffffffc7', textAlign: 'center' },
  button: {
    minHeight: 54,
    marginTop: 28,
    borderRadius: 27,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  dimmed: { opacity: 0.72 },
  label: { fontFamily: fonts.bodySemi, fontSize: 16.5, lineHeight: 22, color: colors.text },
  note: { marginTop: 10, fontSize: 13, lineHeight: 18, color: '#ffffffb3', textAlign: 'center' },
});
