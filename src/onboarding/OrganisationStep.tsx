/*
 * Collects the name, country and industry of the organisation and submits them. The fields keep no
 * copy of their own: each edit goes to the draft and comes back through the `draft` prop.
 */
import { INDUSTRIES } from '@/data/catalogue/systems';
import { ChoiceField } from '@/data/forms/ChoiceField';
import { WizardField } from '@/data/forms/WizardField';
import { COUNTRIES } from '@/data/places/regions';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { editDraft, type Draft } from './draft';
import { submitOrganisation } from './setupActions';
import { StepPage } from './StepPage';
import { useSubmit } from './useSubmit';

export function OrganisationStep({ draft, onQuit }: { draft: Draft; onQuit: () => void }) {
  const t = useT();
  // `busy` locks all three fields, so the values on screen cannot change during a submit.
  const [busy, submit] = useSubmit(submitOrganisation);
  // True when the user returns to this step after the organisation was created. Country and
  // industry are then locked and the lead text changes, but the name can still be edited and
  // submitted again.
  const exists = draft.orgId !== null;
  // A name of nothing but spaces counts as empty and keeps the button disabled.
  return (
    <StepPage
      step={1}
      title={t('onb.org.title')}
      lead={t(exists ? 'onb.org.fixed' : 'onb.org.lead')}
      busy={busy}
      onQuit={onQuit}
      action={
        <Button
          label={t('onb.next')}
          disabled={!draft.name.trim()}
          loading={busy}
          onPress={submit}
        />
      }
    >
      <WizardField
        label={t('org.renameTitle')}
        surface="screen"
        value={draft.name}
        editable={!busy}
        maxLength={255}
        returnKeyType="done"
        onChangeText={(name) => editDraft({ name })}
      />
      <ChoiceField
        label={t('onb.org.country')}
        options={COUNTRIES.map(({ code }) => ({ value: code, label: t(`onb.country.${code}`) }))}
        value={draft.country}
        disabled={busy || exists}
        onChange={(country) => editDraft({ country })}
      />
      <ChoiceField
        label={t('onb.org.industry')}
        options={INDUSTRIES.map((value) => ({ value, label: t(`onb.industry.${value}`) }))}
        value={draft.industry}
        disabled={busy || exists}
        onChange={(industry) => editDraft({ industry })}
      />
    </StepPage>
  );
}
