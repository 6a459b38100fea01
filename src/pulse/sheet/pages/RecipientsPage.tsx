import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { SearchField } from '@/ui/controls/SearchField';
import { searchFill } from '@/ui/tokens/colors';
import { searchRecipients } from '../../schedules/recipients';
import { RecipientRows, type RecipientChoice } from '../parts/RecipientRows';

/** `children` go between the search field and the list. */
export function RecipientsPage({
  recipients,
  chosen,
  onChange,
  eligible,
  children,
}: RecipientChoice & { children?: ReactNode }) {
  const t = useT();
  const [query, setQuery] = useState('');
  // Someone who left the organisation has no row to untick, and would block saving for good.
  const change = (ids: string[]) =>
    onChange(ids.filter((id) => recipients.some((recipient) => recipient.id === id)));
  return (
    <View style={styles.page}>
      <SearchField
        background={searchFill}
        value={query}
        onChangeText={setQuery}
        placeholder={t('pulse.recipientSearch')}
      />
      {children}
      <RecipientRows
        recipients={searchRecipients(recipients, query.trim())}
        eligible={eligible}
        chosen={chosen}
        onChange={change}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 12 } });
