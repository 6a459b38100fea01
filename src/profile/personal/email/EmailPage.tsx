/*
 * Draws the address step of an e-mail change: one field, a hint, and a button that asks for the
 * code. The typed text lives in the change object, so it is still there when the user comes back
 * from the code page.
 */
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { FieldInput, FieldRow } from '@/ui/forms/fieldRows';
import { FormBody } from '@/ui/forms/FormBody';
import { GroupFooter } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useSlidIn } from '@/ui/sheet/paging/PageSheetTransition';
import type { EmailChange } from './useEmailChange';

/** Asks for the new address. */
export function EmailPage({ change }: { change: EmailChange }) {
  const t = useT();
  // Holds the focus back until the page has slid in.
  const slidIn = useSlidIn();
  // The keyboard's send key calls submitAddress even while the button is disabled; that is
  // harmless because submitAddress checks the address again. The field doesn't blur on send, so
  // the keyboard stays up.
  const { typed, setTyped, isValid, sending, submitAddress } = change;
  return (
    <FormBody
      footer={
        <Button
          label={t('onb.auth.sendCode')}
          haptic={false}
          disabled={!isValid}
          loading={sending}
          onPress={submitAddress}
        />
      }
    >
      <Private>
        <RowGroup>
          <FieldRow stacked label={t('profile.email')}>
            <FieldInput
              autoFocus={slidIn}
              aria-label={t('profile.email')}
              placeholder="name@example.com"
              value={typed}
              onChangeText={setTyped}
              inputMode="email"
              autoComplete="email"
              enterKeyHint="send"
              blurOnSubmit={false}
              onSubmitEditing={submitAddress}
            />
          </FieldRow>
        </RowGroup>
      </Private>
      <GroupFooter>{t('profile.newEmailHint')}</GroupFooter>
    </FormBody>
  );
}
