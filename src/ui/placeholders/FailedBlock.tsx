import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '../controls/Button';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';

type Props = {
  text: string;
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * Takes the place of a sheet's or a page's content that didn't load, and loads it again. A list has `RetryBanner` or
 * `ResourceLoadState`, a whole screen `ConversationLoadError`.
 */
export function FailedBlock({ text, onRetry, style, textStyle }: Props) {
  const t = useT();
  return (
    <View style={[styles.block, style]}>
      <AppText role="alert" style={[styles.text, textStyle]}>
        {text}
      </AppText>
      <Button variant="ghost" label={t('dash.retry')} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  // An `alignItems` of "center" makes the button as narrow as its label.
  block: { justifyContent: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 32 },
  text: { fontSize: 14, lineHeight: 20, color: colors.bad, textAlign: 'center' },
});
