import { useState } from 'react';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { useSceneActive } from '../motion/sceneActivity';
import { useForegroundPoll } from './foregroundPoll';

const MINUTE_MS = 60_000;

const thisMinute = () => Math.floor(serviceNow() / MINUTE_MS);

/** The time for labels such as "Today": the same object for a whole minute, so that rows stay memoised. */
export function useMinute(): Date {
  const [minute, setMinute] = useState(thisMinute);
  useForegroundPoll(() => setMinute(thisMinute()), {
    enabled: useSceneActive(),
    intervalMs: MINUTE_MS,
  });
  return new Date(minute * MINUTE_MS);
}
