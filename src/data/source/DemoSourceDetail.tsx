/*
 * Shows one source of the demo store and drives its simulated history load. The outer component
 * finds the source by the route's plugin id and advances the backfill on a timer while the screen
 * is mounted. The inner one draws the item it is given, and its actions, disconnecting and signing
 * in again, write back to the same store.
 */
import { useEffect, useState } from 'react';
import { useT } from '@/i18n/translate';
import type { ScreenProps } from '@/lib/routes';
import { usePoints } from '@/session/points';
import { Button } from '@/ui/controls/Button';
import { PushPage } from '@/ui/screen/PushPage';
import { ConnectSheet } from '../connect/ConnectSheet';
import { advanceBackfill, patchSource, removeSource, useSources } from '../connections/demoSources';
import { demoSourceItems, type SourceItem } from '../connections/sourceItem';
import { DisconnectRow } from './DisconnectRow';
import { ProblemBlock, SourceHero, SyncCard, useSourceName } from './sourceState';

const BACKFILL_TICK_MS = 1300;
/**
 * Each tick passes 2 days, so 30 days of history take 15 ticks, about 19.5 seconds.
 */
const DAYS_PER_TICK = 2;

/** A source of the offline demo, whose history loads while one watches. */
export function DemoSourceDetail({ params: { id }, navigation }: ScreenProps<'org-source'>) {
  const item = demoSourceItems(useSources()).find(({ pluginId }) => pluginId === id);
  // Keyed on `id`, so another source gets a timer of its own. Without the cleanup the ticks would
  // go on after the screen has closed.
  useEffect(() => {
    const timer = setInterval(() => advanceBackfill(id, DAYS_PER_TICK), BACKFILL_TICK_MS);
    return () => clearInterval(timer);
  }, [id]);
  // No source has this id once it has been removed, so nothing is drawn then.
  return item ? <DemoSource item={item} onBack={navigation.goBack} /> : null;
}

function DemoSource({ item, onBack }: { item: SourceItem; onBack: () => void }) {
  const t = useT();
  const name = useSourceName(item);
  const points = usePoints();
  // The sheet has no separate open flag: passing it a `sys` opens it and null closes it.
  const [signingIn, setSigningIn] = useState(false);
  return (
    <PushPage title={name.title} onBack={onBack}>
      <SourceHero item={item} />
      {item.status === 'error' && (
        <ProblemBlock
          item={item}
          action={<Button label={t('mng.src.reauth')} onPress={() => setSigningIn(true)} />}
        />
      )}
      {item.sync && <SyncCard sync={item.sync} />}
      <DisconnectRow
        item={item}
        disconnect={async () => removeSource(item.pluginId)}
        onDisconnected={onBack}
      />
      <ConnectSheet
        reauth
        sys={signingIn ? item.sys : null}
        points={points.filter(({ id }) => item.pointIds.includes(id))}
        onConnected={() => patchSource(item.pluginId, { status: 'active', lastSyncMin: 0 })}
        onClose={() => setSigningIn(false)}
      />
    </PushPage>
  );
}
