/*
 * Lists the recipients under a bar that selects or clears them all and shows the count; both ways
 * of choosing write recipientIds through the form's change.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { isEligible } from '../schedules/recipients';
import { RecipientsPage } from '../sheet/pages/RecipientsPage';
import { TextButton } from '../TextButton';
import type { WizardState } from './useWizardForm';
import { RecipientCount } from './wizardFields';

export function WizardRecipients({
  state: { form, recipients, eligible, change },
}: {
  state: WizardState;
}) {
  const t = useT();
  const chosen = form.recipientIds;
  // Select all takes only eligible ids, so it cannot add a recipient whom the access check ruled
  // out.
  const selectable = recipients.map(({ id }) => id).filter((id) => isEligible(eligible, id));
  // every is true for an empty list, so without the length test the button would offer to clear
  // when nobody can be selected.
  const allChosen = selectable.length > 0 && selectable.every((id) => chosen.includes(id));
  return (
    <RecipientsPage
      recipients={recipients}
      eligible={eligible}
      chosen={chosen}
      onChange={(recipientIds) => change({ recipientIds })}
    >
      <View style={styles.bar}>
        <TextButton
          label={t(allChosen ? 'pulse.clearAll' : 'pulse.selectAll')}
          onPress={() => change({ recipientIds: allChosen ? [] : selectable })}
        />
        <RecipientCount count={chosen.length} />
      </View>
    </RecipientsPage>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
