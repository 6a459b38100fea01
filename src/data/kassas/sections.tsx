/*
 * Shows the desks of a point and lets the user bind or unbind them, once for desks bound to a
 * source binding and once for Frontol desks. Both sections load through a polling hook, render the
 * same `KassaList` and send changes through `rebind`, which saves and then reloads. They render
 * nothing until there is data that concerns the point.
 */
import { frontolKassas } from '@/api/data/frontolKassas';
import { kassas, type Kassa } from '@/api/data/kassas';
import { t } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { frontolAsKassas, kassaTitle } from './kassa';
import { KassaList } from './KassaList';
import { useFrontolKassas, useKassas } from './useKassas';

type Props = { orgId: string; pointId: string };

/** The desks that are bound to the point's source binding. */
export function KassasSection({ orgId, pointId }: Props) {
  const { data, now, refresh } = useKassas(orgId);
  const isMounted = useMountGuard();
  const bindingId = data?.points.find(({ point_id }) => point_id === pointId)?.binding_id;
  // A point without a binding has nothing to connect a desk to, so the section stays away.
  if (!data || !bindingId) return null;

  const bind = (kassa: Kassa, to: string | null, departmentId?: string) =>
    rebind(() => kassas.bind(orgId, kassa.id, to, departmentId), to, refresh);

  async function connect(kassa: Kassa, to: string) {
    const departments = await saveWithFeedback(() => kassas.departments(orgId, to), {});
    // The user may have left during the request; without the mount check a sheet would open over
    // another screen.
    if (!departments.ok || !isMounted()) return;
    // With one department or none there is nothing to choose, and the bind goes out without a
    // department id.
    if (departments.value.length < 2) return bind(kassa, to);
    // The desk is busy until it is bound, not only until it asks.
    await new Promise<void>((settle) =>
      confirmSheet({
        title: t('mng.kassa.departmentTitle'),
        // Several may be asked about at once.
        message: kassaTitle(kassa),
        actions: departments.value.map(({ id, name }) => ({
          label: name || id,
          // Resolving with the promise of `bind` makes the outer await last through the save and
          // the reload. Cancelling resolves at once and binds nothing.
          onPress: () => settle(bind(kassa, to, id)),
        })),
        onCancel: settle,
      }),
    );
  }

  return (
    <KassaList
      kassas={data.kassas}
      points={data.points}
      bindingId={bindingId}
      now={now}
      liveKey="mng.kassa.rowLive"
      onConnect={(kassa) => connect(kassa, bindingId)}
      onUnbind={(kassa) => bind(kassa, null)}
    />
  );
}

export function FrontolKassasSection({ orgId, pointId }: Props) {
  const { data, now, refresh } = useFrontolKassas(orgId);
  // Besides an empty list, a point missing from the reply hides the section, as desks could not be
  // bound to it.
  if (!data?.kassas.length || !data.points.some(({ point_id }) => point_id === pointId))
    return null;

  const bind = (kassa: Kassa, to: string | null) =>
    rebind(() => frontolKassas.bind(orgId, kassa.id, to), to, refresh);

  return (
    <KassaList
      {...frontolAsKassas(data)}
      bindingId={pointId}
      now={now}
      liveKey="mng.kassa.rowLiveCheques"
      onConnect={(kassa) => bind(kassa, pointId)}
      onUnbind={(kassa) => bind(kassa, null)}
    />
  );
}

async function rebind(
  send: () => Promise<unknown>,
  to: string | null,
  refresh: () => Promise<void>,
) {
  // The outcome is not looked at: the list is reloaded after a failed save too, and so shows what
  // the server holds. A null `to` means unbinding and picks the other message.
  await saveWithFeedback(send, { saved: t(to ? 'mng.kassa.bound' : 'mng.kassa.unbound') });
  await refresh();
}
