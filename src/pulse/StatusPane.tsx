import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { TextButton } from './TextButton';

type Props = { failed: boolean; message: string; onRetry: () => void };

/** Stands in for content that is loading or failed to load. */
export function StatusPane({ failed, message, onRetry }: Props) {
  const t = useT();
  return (
    <View style={styles.pane}>
      {failed ? (
        <>
          <AppText style={styles.message}>{message}</AppText>
          <TextButton label={t('dash.retry')} onPress={onRetry} />
        </>
      ) : (
        <RainbowSpinner size={20} accessibilityLabel={t('common.loading')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pane: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 32,
    paddingBottom: 120,
  },
  message: { textAlign: 'center', color: colors.textSecondary },
});
