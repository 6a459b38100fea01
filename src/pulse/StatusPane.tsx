/*
 * Shows a failure with its message and a retry, or else a spinner labelled for screen readers;
 * message and onRetry go unused while loading.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';

type Props = { failed: boolean; message: string; onRetry: () => void };

/** Stands in for content that is loading or failed to load. */
export function StatusPane({ failed, message, onRetry }: Props) {
  const t = useT();
  if (failed) return <FailedBlock fill text={message} onRetry={onRetry} style={styles.pane} />;
  return (
    <View style={styles.pane}>
      <RainbowSpinner size={20} accessibilityLabel={t('common.loading')} />
    </View>
  );
}

/**
 * With 120 below and 32 above, the centred content sits 44 points higher than the middle.
 */
const styles = StyleSheet.create({
  pane: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    paddingBottom: 120,
  },
});
