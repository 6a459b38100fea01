import { useSyncExternalStore } from 'react';
import { createStore, sameJson } from '../state/store';
import { dayKey, todayParts } from './dayKey';
import { onServiceTimeCorrected } from './serviceClock';

/** The day that periods are counted from. It stays while the user is choosing, even past midnight. */
const today = createStore(todayParts());

export const getReferenceDay = today.get;
export const useReferenceDay = today.useValue;

export function useReferenceKey(): string {
  const { y, m, d } = useReferenceDay();
  return dayKey(y, m, d);
}

/** The present day as of each render. At closing time it is ahead of the reference day. */
export const usePresentKey = () => useSyncExternalStore(today.subscribe, presentKey);

function presentKey(): string {
  const { y, m, d } = todayParts();
  return dayKey(y, m, d);
}

/** Whether the present day is another one by now. */
export const isAnotherDay = () => !sameJson(today.get(), todayParts());

/** Moves on to the present day, if it is another one by now. */
export function followCalendar(): void {
  today.setIfChanged(todayParts());
}
onServiceTimeCorrected(followCalendar);
