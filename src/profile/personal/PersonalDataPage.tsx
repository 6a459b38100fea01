/*
 * Lays out the first page of the personal data sheet: photo, name field, and the rows for e-mail
 * and Telegram. The name being edited and its save belong to the parent and come in as props,
 * whereas the address is read from the session. The photo and the Telegram row look after
 * themselves, so Save concerns the name alone.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { apiEnabled } from '@/platform/network/service';
import { useMe } from '@/session/me';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { FieldInput, FieldRow } from '@/ui/forms/fieldRows';
import { FormBody } from '@/ui/forms/FormBody';
import { RowGroup } from '@/ui/lists/RowGroup';
import { ProfileRow } from '../ProfileRow';
import { ProfilePhoto } from './ProfilePhoto';
import { TelegramRow } from './telegram/TelegramRow';

/**
 * A controlled form: it keeps no state, so the typed name survives a move to the e-mail pages and
 * back.
 */
type Props = {
  name: string;
  onChangeName: (name: string) => void;
  /** The name differs from the saved one. */
  changed: boolean;
  /**
   * Shows the button as loading; the name field stays editable meanwhile.
   */
  saving: boolean;
  /**
   * Also called by the keyboard's done key, which the disabled button doesn't hold back, so the
   * parent has to ignore a call when nothing changed.
   */
  onSave: () => void;
  onChangeEmail: () => void;
};

export function PersonalDataPage(props: Props) {
  const { name, onChangeName, changed, saving, onSave, onChangeEmail } = props;
  const t = useT();
  // The saved address, not one being typed on the next page. When it is empty, the row offers to
  // add one.
  const { email } = useMe();
  return (
    <FormBody
      footer={
        <Button
          label={t('common.save')}
          haptic={false}
          disabled={!changed}
          loading={saving}
          onPress={onSave}
        />
      }
    >
      <View style={styles.photo}>
        <ProfilePhoto />
      </View>
      <Private>
        <RowGroup>
          <FieldRow stacked label={t('mem.name')}>
            <FieldInput
              aria-label={t('mem.name')}
              value={name}
              onChangeText={onChangeName}
              maxLength={255}
              autoCapitalize="words"
              autoComplete="name"
              enterKeyHint="done"
              onSubmitEditing={onSave}
            />
          </FieldRow>
        </RowGroup>
        <RowGroup style={styles.accounts}>
          <ProfileRow
            label={t('profile.email')}
            caption={email || t('common.add')}
            onPress={onChangeEmail}
          />
          {apiEnabled && <TelegramRow />}
        </RowGroup>
      </Private>
    </FormBody>
  );
}

const styles = StyleSheet.create({
  photo: { paddingTop: 12, paddingBottom: 24 },
  accounts: { marginTop: 14 },
});
