/*
 * Draws a labelled button for viewing and a round one for sharing, and keeps no state of its own.
 * The caller passes two callbacks and two busy flags under the names that `useFileActions`
 * returns, so that its result can be spread straight in. Each flag replaces the content of its own
 * button with a spinner and disables that button alone, so sharing can start while a view is still
 * loading.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { ShareIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, radii } from '@/ui/tokens/shape';

type Props = {
  /** Fills the row, at the size of a card's main action. */
  wide?: boolean;
  /**
   * While true, further presses on the view button are ignored; the caller has to clear it for the
   * button to work again.
   */
  viewing: boolean;
  sharing: boolean;
  view: () => void;
  share: () => void;
};

/** "View" and share, for a file or a deck. */
export function FileButtons({ wide = false, viewing, sharing, view, share }: Props) {
  const t = useT();
  // Both buttons take this height, the share button as the size of its disc, so they stay level at
  // 46 or 36.
  const height = wide ? 46 : 36;
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={t('agent.deckView')}
        aria-busy={viewing}
        disabled={viewing}
        style={({ pressed }) => [
          styles.centred,
          styles.view,
          { height },
          wide && styles.wide,
          pressed && styles.pressed,
        ]}
        onPress={view}
      >
        {viewing ? (
          <RainbowSpinner tone="light" />
        ) : (
          <AppText style={[styles.label, { fontSize: wide ? 15 : 13 }]}>
            {t('agent.deckView')}
          </AppText>
        )}
      </Pressable>
      <Pressable
        role="button"
        aria-label={t('agent.deckShare')}
        aria-busy={sharing}
        disabled={sharing}
        hitSlop={4}
        style={({ pressed }) => [
          styles.centred,
          styles.share,
          disc(height),
          pressed && styles.pressed,
        ]}
        onPress={share}
      >
        {sharing ? <RainbowSpinner /> : <ShareIcon size={wide ? 20 : 17} color={colors.brand} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  view: {
    minWidth: 68,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.brand,
  },
  wide: { flex: 1 },
  label: { fontFamily: fonts.bodySemi, color: colors.card },
  share: { backgroundColor: colors.brandSoft },
  pressed: { opacity: 0.75 },
});
