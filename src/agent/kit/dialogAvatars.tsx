/*
 * Draws the avatar of a chat, the avatar of the service dialog and the service's title. Both
 * avatars default to a size of 48, so they line up in one list.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { SERVICE_NAME } from '../labels/dialogLabels';
import { AGENT_ICONS, AgentIcon } from './AgentIcon';

type Props = { size?: number; style?: StyleProp<ViewStyle> };

/**
 * The icon takes half of the disc, rounded to a whole number: 48 gives 24 and 45 gives 23.
 */
export function ChatAvatar({ size = 48, style }: Props) {
  return (
    <View style={[disc(size), styles.chat, style]}>
      <AgentIcon path={AGENT_ICONS.chat} size={Math.round(size / 2)} color={colors.textSecondary} />
    </View>
  );
}

/**
 * `style` goes on a wrapper, as the logo is given nothing but its size.
 */
export function ServiceAvatar({ size = 48, style }: Props) {
  return (
    <View style={style}>
      <PelmoraLogoMark size={size} />
    </View>
  );
}

/**
 * `font` comes after the base style, so a caller can replace the family as well as set a size.
 */
export function ServiceTitle({ font }: { font?: StyleProp<TextStyle> }) {
  return (
    <AppText numberOfLines={1} style={[styles.name, font]}>
      {SERVICE_NAME}
    </AppText>
  );
}

const styles = StyleSheet.create({
  chat: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#E6E8F1' },
  name: { fontFamily: fonts.bodySemi },
});
