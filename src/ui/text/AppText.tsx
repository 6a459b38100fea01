/*
 * Draws the app's text in a named variant, with the caller's style on top. `AppText` merges the
 * styles and, by the resulting font, picks one of two components: text in the display font is
 * first checked for letters that font lacks and may change face. Both paths end in `PlainText`,
 * which chooses between a selectable and an ordinary text.
 */
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { useLocale } from '@/i18n/locale';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { isDisplayFont, lacksLetters } from './displayFont';
import { renderedText } from './renderedText';
import { SelectableText, type SelectableTextProps } from './SelectableText';

export type AppTextProps = SelectableTextProps & {
  variant?: keyof typeof variants;
  /** Digits of one width, for numbers that change in place or line up in columns. */
  tabular?: boolean;
  /**
   * The fragment callbacks need this, since only `SelectableText` handles them.
   */
  selectable?: boolean;
};

export function AppText({ variant = 'body', tabular = false, style, ...props }: AppTextProps) {
  const look: StyleProp<TextStyle> = [variants[variant], tabular && styles.tabular, style];
  // The font is read from the merged style, so a family in `style` counts over the variant's. Only
  // `DisplayText` subscribes to the locale; changing between the two components remounts the text.
  const Drawn = isDisplayFont(StyleSheet.flatten(look)?.fontFamily) ? DisplayText : PlainText;
  return <Drawn {...props} {...liveRegion(props)} style={look} />;
}

/** React Native's `Text` drops `aria-live`, and no Android screen reader announces a role alone. */
function liveRegion({
  role,
  'aria-live': live = role === 'alert' ? 'polite' : undefined,
}: AppTextProps) {
  // React Native's word for `off` is `none`. With no live value the result is undefined, which
  // spreads to nothing.
  return live && { accessibilityLiveRegion: live === 'off' ? ('none' as const) : live };
}

type DrawnProps = Omit<AppTextProps, 'variant' | 'tabular'>;

function PlainText({ selectable = false, ...props }: DrawnProps) {
  return selectable ? <SelectableText {...props} /> : <Text {...props} />;
}

function DisplayText(props: DrawnProps) {
  // The whole text changes face, not just the letters concerned. The replacement stands last so
  // that it beats the family in `props.style`, while size and colour stay.
  const replaced = lacksLetters(renderedText(props.children), useLocale());
  return <PlainText {...props} style={[props.style, replaced && styles.withAllLetters]} />;
}

const variants = StyleSheet.create({
  display: { fontFamily: fonts.display, fontSize: 24, color: colors.text },
  title: { fontFamily: fonts.bodyBold, fontSize: 28, color: colors.text },
  body: { fontFamily: fonts.body, fontSize: 15, color: colors.text },
  bodyMedium: { fontFamily: fonts.bodyMedium, fontSize: 15, color: colors.text },
  caption: { fontFamily: fonts.body, fontSize: 12, color: colors.textTertiary },
});

const styles = StyleSheet.create({
  tabular: { fontVariant: ['tabular-nums'] },
  withAllLetters: { fontFamily: fonts.bodyBold },
});
