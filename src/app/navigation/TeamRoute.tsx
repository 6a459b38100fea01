/*
 * Shows the team screen and signs the user out, with the reason `account_deleted`, once their
 * account is gone.
 */
import type { ScreenProps } from '@/lib/routes';
import { TeamScreen } from '@/team/TeamScreen';
import { logout } from '../launch/session';

export default function TeamRoute(props: ScreenProps<'org-team'>) {
  return <TeamScreen {...props} onAccountDeleted={() => logout('account_deleted')} />;
}
