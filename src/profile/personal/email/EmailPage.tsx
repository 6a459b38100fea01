import { StyleSheet } from 'react-native';
import { useT } from '../../../i18n/translate';
import { RowsCard } from '../../../data/layout/RowsCard';
import { FieldInput, FieldRow } from '../../../data/forms/fieldRows';
import { FormBody } from '../../../data/layout/FormBody';
import { Button } from '../../../ui/controls/Button';
import { Private } from '../../../ui/feedback/Private';
import { GroupFooter } from '../../../ui/lists/InsetGroup';
import type { EmailChange } from './useEmailChange';

/** Asks for the new address. */
export function EmailPage({ change }: { change: EmailChange }) {
  const t = useT();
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
        <RowsCard>
          <FieldRow stacked label={t('profile.email')}>
            <FieldInput
              autoFocus
              aria-label={t('profile.email')}
              placeholder="name@example.com"
              value={typed}
              onChangeText={setTyped}
              inputMode="email"
              autoComplete="email"
              enterKeyHint="send"
              blurOnSubmit={false}
              onSubmitEditing={submitAddress}
              style={styles.input}
            />
          </FieldRow>
        </RowsCard>
      </Private>
      <GroupFooter>{t('profile.newEmailHint')}</GroupFooter>
    </FormBody>
  );
}

// Focused from the start, it would wear a browser's ring over its label.
const styles = StyleSheet.create({ input: { outlineWidth: 0, outlineStyle: 'solid' } });
