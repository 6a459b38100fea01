import type { Org } from '@/session/organisations';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';

/** Business names are often quoted, and a quotation mark makes a poor initial. */
const unquoted = (name: string) => name.replace(/[«»"“”„]/g, '');

/** An organisation's logo, or its initials. */
export function OrgLogo({ org, size }: { org: Org; size: number }) {
  return <ProfileAvatar whole name={unquoted(org.name)} avatarUrl={org.logoUrl} size={size} />;
}
