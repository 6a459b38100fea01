/*
 * Draws the code step of an e-mail change, with a field for the code, a way to ask for another,
 * and a Save button. It holds no state of its own: what it shows and what its buttons do come from
 * the shared change object. Typing the last digit already starts the check, so the button serves
 * mainly to repeat one that failed.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { FormBody } from '@/ui/forms/FormBody';
import { useSlidIn } from '@/ui/sheet/paging/PageSheetTransition';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import type { EmailChange } from './useEmailChange';

/** Asks for the code that the new address has got; the last digit sends it. */
export function CodePage({ change }: { change: EmailChange }) {
  const t = useT();
  // Passed to autoFocus, so the field asks for the keyboard when the page has slid in and not
  // during the movement.
  const slidIn = useSlidIn();
  // The address is the one the code went to, which may differ from what is typed on the previous
  // page. With resendIn at 30 the resend button is disabled and counts the seconds; at 0 it offers
  // a new code, unless a check is running, since a new code would clear the one being checked.
  const { address, code, isComplete, refused, resendIn, sending, checking } = change;
  return (
    <FormBody
      footer={
        <Button
          label={t('common.save')}
          haptic={false}
          disabled={!isComplete}
          loading={checking}
          onPress={change.submitCode}
        />
      }
    >
      <View style={styles.page}>
        <Private>
          <AppText style={styles.sent}>{t('onb.auth.codeSub', { email: address })}</AppText>
        </Private>
        <Private>
          <SheetTextInput
            autoFocus={slidIn}
            aria-label={t('onb.auth.codeTitle')}
            placeholder="••••••"
            placeholderTextColor={colors.line}
            value={code}
            onChangeText={change.typeCode}
            // No length limit: "12-34-56" is pasted whole and cleaned then.
            inputMode="numeric"
            autoComplete="one-time-code"
            style={[styles.code, refused && styles.refused]}
          />
        </Private>
        {refused && (
          <AppText role="alert" style={styles.wrong}>
            {t('onb.auth.codeWrong')}
          </AppText>
        )}
        <AppText variant="caption">{t('onb.auth.codeSpamHint')}</AppText>
        <Button
          variant="ghost"
          label={resendIn > 0 ? t('onb.auth.resendIn', { sec: resendIn }) : t('onb.auth.resend')}
          disabled={resendIn > 0 || checking}
          loading={sending}
          onPress={change.resend}
        />
      </View>
    </FormBody>
  );
}

/**
 * The card's base comes first, so the height and radius below it win. The refused style is applied
 * after the code style and changes just the border colour.
 */
const styles = StyleSheet.create({
  page: { gap: 14 },
  sent: { fontSize: 16, lineHeight: 22 },
  code: {
    ...cardBase,
    height: 64,
    borderRadius: radii.control,
    textAlign: 'center',
    fontFamily: fonts.bodySemi,
    fontSize: 28,
    letterSpacing: 10,
    color: colors.text,
  },
  refused: { borderColor: colors.bad },
  wrong: { fontFamily: fonts.bodyMedium, color: colors.bad },
});
