import { StyleSheet, View } from 'react-native';
import { auth } from '@/api/account/auth';
import { useT } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from '@/session/currentOrg';
import { leaveOrg, type Org } from '@/session/organisations';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifyFailed, notifySaved, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { DangerCard } from '../kit/DangerCard';

type Props = { org: Org; onLeft: () => void; onAccountDeleted: () => void };

/** The offline demo has no account to delete, so deleting it only signs out. */
const account: Pick<typeof auth, 'deletionPreview' | 'deleteAccount'> = apiEnabled
  ? auth
  : { deletionPreview: async () => ({ owned_organizations: [] }), deleteAccount: async () => {} };

/** The user's own two ways out: leaving the organisation and deleting the account. */
export function AccountActions({ org, onLeft, onAccountDeleted }: Props) {
  const t = useT();
  const isMounted = useMountGuard();
  const [leaving, runLeave] = useSingleFlight();
  const [deleting, runDelete] = useSingleFlight();

  async function leave() {
    // `leaveOrg` acts on the current organisation, which a push may have switched under the question.
    if (getCurrentOrgId() !== org.id) return;
    if (!apiEnabled) return notifyFailed(t('common.notInDemo'));
    const { ok } = await saveWithFeedback(leaveOrg, {});
    if (!ok) return;
    // Leaving switches the organisation, which would silence `saved`.
    notifySaved(t('org.toastLeft'));
    onLeft();
  }

  function askToLeave() {
    confirmSheet({
      title: t('org.leaveConfirmTitle', { name: org.name }),
      actions: [
        { label: t('org.leaveAction'), destructive: true, onPress: () => void runLeave(leave) },
      ],
    });
  }

  async function askToDelete() {
    const isSameSession = sessionGuard();
    const preview = await saveWithFeedback(account.deletionPreview, {});
    // A slow preview must not raise this question over whichever screen the user has gone on to.
    if (!preview.ok || !isMounted()) return;
    const owned = preview.value.owned_organizations;
    const organizations = owned.map(({ name }) => name).join('\n');

    async function deleteAccount() {
      if (!isSameSession()) return;
      const { ok } = await saveWithFeedback(
        () => account.deleteAccount(owned.map(({ id }) => id)),
        {
          saved: t('profile.accountDeletedToast'),
        },
      );
      if (ok) onAccountDeleted();
    }

    confirmSheet({
      title:
        owned.length > 0
          ? t('profile.deleteAccountWithOrganizationsConfirm', { organizations })
          : t('profile.deleteAccountConfirm'),
      actions: [
        {
          label: t('profile.deleteAccountAction'),
          destructive: true,
          onPress: () => void runDelete(deleteAccount),
        },
      ],
    });
  }

  return (
    <View style={styles.actions}>
      <DangerCard label={t('org.leaveOrg')} busy={leaving} onPress={askToLeave} />
      <DangerCard
        label={t('profile.deleteAccount')}
        busy={deleting}
        onPress={() => void runDelete(askToDelete)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ actions: { marginTop: 'auto', paddingTop: 22, gap: 10 } });
