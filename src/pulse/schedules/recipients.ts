/*
 * Maps organisation members to recipients, and works on lists of them: who is preselected for a
 * new schedule, who matches a search, and who may receive it.
 */
import { memberDisplayName, type OrgMember } from '@/session/members';
import type { Recipient } from '@/ui/people/RecipientSummary';

export type PulseRecipient = Recipient & { email: string; isSupportTeam?: boolean };

export function recipientsOf(members: readonly OrgMember[]): PulseRecipient[] {
  return members.map((member) => ({
    id: member.user_id,
    name: memberDisplayName(member),
    email: member.email ?? '',
    isYou: member.is_you,
    avatarUrl: member.avatar_url,
    isSupportTeam: member.is_support_team,
  }));
}

/** A new schedule goes to its author. */
export function defaultRecipientIds(recipients: readonly PulseRecipient[]): string[] {
  // Where nobody is marked as you, the first recipient stands in; an empty list preselects nobody.
  const me = recipients.find(({ isYou }) => isYou) ?? recipients[0];
  return me ? [me.id] : [];
}

export function searchRecipients(recipients: readonly PulseRecipient[], query: string) {
  const wanted = query.toLowerCase();
  // Name and email form one string, so the query may match in either; an empty query keeps
  // everybody.
  return recipients.filter(({ name, email }) => `${name} ${email}`.toLowerCase().includes(wanted));
}

/** `eligible` is null while no list is known; then nobody is held back. */
export function isEligible(eligible: readonly string[] | null, id: string): boolean {
  return eligible === null || eligible.includes(id);
}
