/*
 * Draws the update card once for each status, each inside its own context value, so that the card
 * reads fixed data and no real check or install runs. The statuses are the keys of CARD_CONTENT,
 * so one added there gets a card here.
 */
import { CARD_CONTENT } from '@/release/ota/cardContent';
import type { OtaStatus } from '@/release/ota/otaStatus';
import { OtaUpdateCard } from '@/release/ota/OtaUpdateCard';
import { OtaUpdateContext } from '@/release/ota/OtaUpdateProvider';
import { State, States } from '../States';

/**
 * Async, so that a caller awaiting a check or an install gets a promise that resolves at once.
 */
const nothing = async () => {};

/**
 * Only 'downloading' has a percentage; the others get undefined. Date counts months from 0, so the
 * 10 means November.
 */
export default function OtaUpdateCards() {
  return (
    <States>
      {(Object.keys(CARD_CONTENT) as OtaStatus[]).map((status) => (
        <State key={status} name={status}>
          <OtaUpdateContext
            value={{
              status,
              progressPercent: status === 'downloading' ? 37 : undefined,
              lastCheckedAt: new Date(2026, 10, 24, 9, 5),
              checkNow: nothing,
              installUpdate: nothing,
            }}
          >
            <OtaUpdateCard />
          </OtaUpdateContext>
        </State>
      ))}
    </States>
  );
}
