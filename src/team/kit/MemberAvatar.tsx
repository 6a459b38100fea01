/*
 * Fits a member's record to the general avatar: a localized name, the picture's address, and a
 * tint derived from the user id and `is_you`.
 */
import { useLocalized } from '@/i18n/useLocalized';
import { memberDisplayName, type OrgMember } from '@/session/members';
import { avatarTint } from '@/ui/people/avatarTint';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';

export function MemberAvatar({ member, size }: { member: OrgMember; size: number }) {
  const nameOf = useLocalized(memberDisplayName);
  return (
    <ProfileAvatar
      size={size}
      name={nameOf(member)}
      avatarUrl={member.avatar_url}
      tint={avatarTint(member.user_id, member.is_you)}
    />
  );
}
