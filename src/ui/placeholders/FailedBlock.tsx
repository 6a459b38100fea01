import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '../controls/Button';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';

type Props = {
  text: string;
  /** What the user could do about it. */
  hint?: string;
  onRetry: () => void;
  /** Takes the place of a whole screen. */
  fill?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Takes the place of content that didn't load, and loads it again. In a list of rows use `RetryBanner`. */
export function FailedBlock({ text, hint, onRetry, fill = false, style }: Props) {
  const t = useT();
  return (
    <View style={[styles.block, fill && styles.fill, style]}>
      <AppText role="alert" style={styles.text}>
        {text}
      </AppText>
      {hint && <AppText style={styles.text}>{hint}</AppText>}
      <Button
        variant={fill ? 'primary' : 'ghost'}
        label={t('dash.retry')}
        onPress={onRetry}
        style={fill && styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // An `alignItems` of "center" makes the button as narrow as its label.
  block: { justifyContent: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 32 },
  fill: { flex: 1, alignItems: 'center', gap: 16, padding: 24 },
  text: { lineHeight: 21, color: colors.textSecondary, textAlign: 'center' },
  button: { minWidth: 160 },
});
