/*
 * Joins a label and a text input in the look shared by the wizard's fields.
 */
import type { TextInputProps } from 'react-native';
import { Private } from '@/ui/feedback/Private';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { field, surfaceStyles, type Surface } from './wizardStyles';

type Props = TextInputProps & { label: string; surface: Surface };

/** For addresses and logins, which the keyboard must leave as typed. */
export const VERBATIM = {
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'off',
} as const;

/**
 * The remaining input props are spread after the defaults, so a caller can replace the
 * accessibility label or the placeholder colour. The caller's style is taken out and laid on last,
 * adding to the field's look.
 */
export function WizardField({ label, surface, style, ...input }: Props) {
  return (
    <Private style={field.wrap}>
      <AppText style={field.label}>{label}</AppText>
      <SheetTextInput
        aria-label={label}
        placeholderTextColor={colors.textTertiary}
        {...input}
        style={[field.input, surfaceStyles(surface).input, style]}
      />
    </Private>
  );
}
