import { createStore } from '../state/store';
import { keyFromDate } from './dayKey';
import { onServiceTimeCorrected, serviceDate } from './serviceClock';

const day = createStore(keyFromDate(serviceDate()));

/** The key of the day that labels such as "Today" and "Yesterday" count from. */
export const useServiceDay = day.useValue;

/** Moves on to the present day: without this, no mounted screen would render again at midnight. */
export function followServiceDay(): void {
  day.set(keyFromDate(serviceDate()));
}
onServiceTimeCorrected(followServiceDay);
