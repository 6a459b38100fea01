/*
 * Holds the demo feed as translation keys and turns it into the entries the feed shows.
 * `demoEntries` translates the keys with the given `t` and applies the ids read so far, so the
 * constant itself never changes and a new language or read id just needs another call.
 */
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';
import evening from '../../../assets/pulse/thumb-evening.png';
import morning from '../../../assets/pulse/thumb-morning.png';
import stock from '../../../assets/pulse/thumb-stock.png';
import textSummary from '../../../assets/pulse/thumb-text-summary.png';
import week from '../../../assets/pulse/thumb-week.png';
import type { PulseFeedEntry } from '../feed/feedEntry';

/**
 * An entry with its three texts swapped for keys; the other fields carry over to `PulseFeedEntry`
 * unchanged.
 */
type DemoFeedItem = Omit<PulseFeedEntry, 'title' | 'body' | 'time'> &
  Record<'titleKey' | 'bodyKey' | 'timeKey', TextKey>;

/**
 * These presets are spread first in each item, so a field written after them wins: `week` replaces
 * the group `today` with its own, while `evening` keeps it.
 */
const FRESH = { group: 'new', unread: true } as const;
const TRIGGER = {
  ...FRESH,
  kind: 'trigger',
  triggerIcon: 'trigger',
  triggerColor: 'neutral',
} as const;
const READ_REPORT = { kind: 'report', group: 'today', unread: false } as const;

/**
 * Listed from newest to oldest with the groups side by side: `new`, then `today`, then `week`.
 */
export const PULSE_FEED_ITEMS: readonly DemoFeedItem[] = [
  {
    ...TRIGGER,
    id: 'trigger-stop',
    titleKey: 'pulse.stopTitle',
    bodyKey: 'pulse.stopBody',
    timeKey: 'pulse.now',
  },
  {
    ...TRIGGER,
    id: 'trigger-price',
    titleKey: 'pulse.priceTitle',
    bodyKey: 'pulse.priceBody',
    timeKey: 'pulse.sixMinutes',
  },
  {
    ...FRESH,
    id: 'morning',
    kind: 'report',
    titleKey: 'pulse.morningTitle',
    bodyKey: 'pulse.morningBody',
    timeKey: 'pulse.nineMinutes',
    picture: morning,
  },
  {
    ...FRESH,
    id: 'stock',
    kind: 'signal',
    titleKey: 'pulse.stockTitle',
    bodyKey: 'pulse.stockBody',
    timeKey: 'pulse.twelveMinutes',
    picture: stock,
  },
  {
    ...READ_REPORT,
    id: 'sales',
    titleKey: 'pulse.salesTitle',
    bodyKey: 'pulse.salesBody',
    timeKey: 'common.today',
    picture: textSummary,
  },
  {
    ...READ_REPORT,
    id: 'evening',
    titleKey: 'pulse.eveningTitle',
    bodyKey: 'pulse.eveningBody',
    timeKey: 'pulse.yesterday',
    picture: evening,
  },
  {
    ...READ_REPORT,
    id: 'week',
    group: 'week',
    titleKey: 'pulse.weekTitle',
    bodyKey: 'pulse.weekBody',
    timeKey: 'pulse.weekDate',
    picture: week,
  },
];

export function demoEntries(t: Translate, readIds: readonly string[]): PulseFeedEntry[] {
  // Taking the keys out of the rest keeps them off the finished entry.
  return PULSE_FEED_ITEMS.map(({ titleKey, bodyKey, timeKey, ...item }) => ({
    ...item,
    unread: item.unread && !readIds.includes(item.id),
    title: t(titleKey),
    body: t(bodyKey),
    time: t(timeKey),
  }));
}

/** @public The phone's feed has no filter. */
export function matchesPulseFilter(
  entry: Pick<PulseFeedEntry, 'kind' | 'unread'>,
  filter: 'all' | 'unread' | PulseFeedEntry['kind'],
): boolean {
  // `all` and `unread` are not kinds, so they are handled before the comparison with `entry.kind`.
  if (filter === 'all') return true;
  return filter === 'unread' ? entry.unread : entry.kind === filter;
}
