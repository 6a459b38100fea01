/*
 * Centres an error text and a retry button in the space it is given. It keeps no state: the caller
 * words the error, does the retry and takes this view away. The alert role lets a screen reader
 * announce the text.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';

export function ConversationLoadError({ text, onRetry }: { text: string; onRetry: () => void }) {
  const t = useT();
  return (
    <View style={styles.centre}>
      <AppText role="alert" style={styles.text}>
        {text}
      </AppText>
      <Button label={t('chat.retry')} onPress={onRetry} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { textAlign: 'center', lineHeight: 21, color: colors.textSecondary },
  button: { minWidth: 160 },
});
