import { serviceDate } from '@/lib/calendar/serviceClock';
import { mixColors } from '@/ui/tokens/colors';

const NIGHT = '#101B45';
const DAY = '#8CCFFA';
const DUSK = '#F3987A';

/** The sky behind the island's transparent page, by the local time of day. */
export function islandSkyColor(date = serviceDate()): string {
  const hours = date.getHours() + date.getMinutes() / 60;
  const sun = Math.sin(((hours - 6) / 12) * Math.PI);
  const base = mixColors(NIGHT, DAY, (sun + 0.12) / 0.4);
  return mixColors(base, DUSK, Math.exp(-((sun / 0.26) ** 2)) * 0.75);
}
