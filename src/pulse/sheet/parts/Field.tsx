/*
 * Wraps the sheet's text input with the app's text style, an accessible label and a Private
 * wrapper. Callers pass normal input props, and the field adds a frame unless told to be bare.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { GROWS_WITH_TEXT } from '@/platform/input/growingField';
import { Private } from '@/ui/feedback/Private';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';

type Props = ComponentProps<typeof SheetTextInput> & {
  label: string;
  /** Without a frame of its own, for a field inside a card. */
  bare?: boolean;
};

/**
 * The order of props matters. Callers can override the defaults placed before the spread, such as
 * scrollEnabled, while style is taken out and merged last so that it adds to the base style
 * instead of replacing it.
 */
export function Field({ label, bare = false, style, ...props }: Props) {
  return (
    <Private>
      <SheetTextInput
        aria-label={label}
        placeholderTextColor={colors.textTertiary}
        scrollEnabled={false}
        {...props}
        style={[styles.text, !bare && styles.framed, props.multiline && styles.growing, style]}
      />
    </Private>
  );
}

const styles = StyleSheet.create({
  text: {
    padding: 0,
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  framed: { ...cardBase, borderRadius: radii.control, padding: 14 },
  growing: { ...GROWS_WITH_TEXT, textAlignVertical: 'top' },
});
