/*
 * Shows a title, an explanation and a retry button in place of a screen that failed. The cause
 * picks both texts from one table, and the retry itself is left to the caller, who can show it as
 * running through `busy`.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '../controls/Button';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { emptyStateStyles, emptyStateText } from '../tokens/textStyles';

const TEXTS = {
  load: { title: 'failure.loadTitle', sub: 'common.networkError' },
  outdated: { title: 'failure.loadTitle', sub: 'failure.outdated' },
  crash: { title: 'failure.crashTitle', sub: 'common.unexpectedError' },
} as const;

/**
 * The causes come from the keys of `TEXTS`, so a new entry there is accepted here without another
 * change.
 */
type Props = { cause: keyof typeof TEXTS; busy?: boolean; onRetry: () => void };

/** Fills the place of a screen whose code didn't load or threw. No picture: it would need the network. */
export function ScreenFailure({ cause, busy, onRetry }: Props) {
  const t = useT();
  const { title, sub } = TEXTS[cause];
  return (
    <View role="alert" aria-live="polite" style={styles.root}>
      <AppText style={[emptyStateStyles.title, emptyStateText.titleCompact]}>{t(title)}</AppText>
      <AppText style={emptyStateStyles.subtitle}>{t(sub)}</AppText>
      <Button label={t('boot.retry')} loading={busy} onPress={onRetry} style={styles.retry} />
    </View>
  );
}

/**
 * `flexGrow` lets the root fill the free height of its parent, which gives `justifyContent` the
 * room to centre the texts and the button.
 */
const styles = StyleSheet.create({
  root: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 32,
    backgroundColor: colors.bg,
  },
  retry: { marginTop: 12, paddingVertical: 12 },
});
