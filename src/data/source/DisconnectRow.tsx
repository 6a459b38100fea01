/*
 * Offers the row that disconnects a source, for the demo and the live screen alike, each of which
 * passes its own `disconnect` call. A press only asks for confirmation, and the confirmed action
 * runs the call with feedback. After a success the connections are marked as changed, the event is
 * tracked and the caller is told to leave, in that order.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { track } from '@/analytics/analytics';
import { useT } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { TrashIcon } from '@/ui/icons/icons';
import { InsetGroup } from '@/ui/lists/InsetGroup';
import { markConnectionsChanged } from '../connections/revision';
import type { SourceItem } from '../connections/sourceItem';
import { ManageRow } from './ManageRow';
import { useSourceName } from './sourceState';

type Props = { item: SourceItem; disconnect: () => Promise<void>; onDisconnected: () => void };

export function DisconnectRow({ item, disconnect, onDisconnected }: Props) {
  const t = useT();
  const name = useSourceName(item).title;
  const [busy, setBusy] = useState(false);

  async function run() {
    setBusy(true);
    const { ok } = await saveWithFeedback(disconnect, { saved: t('mng.src.disconnectedToast') });
    // A failure frees the row for another try. After a success `busy` stays set, so the row can't
    // be pressed while the screen is leaving.
    if (!ok) return setBusy(false);
    markConnectionsChanged();
    track('source_disconnected', { plugin_id: item.pluginId });
    onDisconnected();
  }

  // A source with a label of its own gets a different question, though both texts receive the
  // name.
  function ask() {
    confirmSheet({
      title: t(item.label ? 'mng.src.disconnectConfirmNamed' : 'mng.src.disconnectConfirm', {
        name,
      }),
      actions: [{ label: t('mng.src.disconnect'), destructive: true, onPress: () => void run() }],
    });
  }

  return (
    <InsetGroup variant="card" style={styles.group}>
      <ManageRow
        danger
        Icon={TrashIcon}
        title={t('mng.src.disconnect')}
        working={busy}
        disabled={busy}
        onPress={ask}
      />
    </InsetGroup>
  );
}

const styles = StyleSheet.create({ group: { marginTop: 20 } });
