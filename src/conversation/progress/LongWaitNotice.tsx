/*
 * Explains a long wait once `useLongWait` reports one. Each line of the translation becomes its
 * own text, cut to one row and keyed by its content, so the lines must differ.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { useLongWait } from './useLongWait';

export function LongWaitNotice({ active }: { active: boolean }) {
  const t = useT();
  if (!useLongWait(active)) return null;
  return (
    <View>
      {t('chat.longWaitBody')
        .split('\n')
        .map((line) => (
          <AppText key={line} variant="caption" numberOfLines={1} style={styles.line}>
            {line}
          </AppText>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ line: { lineHeight: 19 } });
