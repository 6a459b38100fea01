import { t } from '@/i18n/translate';

/** What to say once an invitation is accepted; members of the organisation only got more access by it. */
export function inviteAcceptedToast(joined: { org_name: string; already_member: boolean }): string {
  const name = joined.org_name;
  return joined.already_member
    ? t('onb.invited.accessAddedToast', { name })
    : t('onb.invited.joinedToast', { name });
}
