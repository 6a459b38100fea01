import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { linkText } from './linkText';

/** Offered while text is selected, where the system's selection menu has no such action. */
export function QuoteLink({
  onPress,
  style,
}: {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useT();
  return (
    <Pressable role="button" hitSlop={10} onPress={onPress} style={[styles.link, style]}>
      <AppText style={linkText}>{t('chat.quote')}</AppText>
    </Pressable>
  );
}

// In a browser a press on selectable content clears the selection, and this link with it, before the click.
const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', userSelect: 'none' } });
