import type {
  PublicLinkDetail,
  PublicLinkExpiry,
  PublicLinkRecord,
  PublicLinkVisitRecord,
} from '@/api/dashboards/dashboardShares';
import { fmtDateFull, fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { selectionFromDates } from './linkPeriod';

export type PublicLink = {
  id: string;
  /** Opens the dashboard's data to anyone: mask it, and never track or log it. */
  url: string;
  selection: PeriodSelection;
  createdAt: number;
  createdBy: string;
  expiry: PublicLinkExpiry;
  expiresAt: number | null;
  views: number;
  /** Those loaded so far; none until the link's details have been opened. */
  visits: PublicLinkVisit[];
  visitsHasMore: boolean;
  visitsNextCursor: string | null;
};

export type PublicLinkVisit = {
  id: string;
  flag: string;
  ip: string;
  device: string;
  visitedAt: number;
};

export function toPublicLink(record: PublicLinkRecord, detail?: PublicLinkDetail): PublicLink {
  return {
    id: record.id,
    url: record.url,
    selection: selectionFromDates(record.period_type, record.date_start, record.date_end),
    createdAt: Date.parse(record.created_at),
    createdBy: record.created_by,
    expiry: record.expiry_type,
    expiresAt: record.expires_at ? Date.parse(record.expires_at) : null,
    views: record.views,
    visits: detail?.visits.map(toVisit) ?? [],
    visitsHasMore: detail?.visits_has_more ?? false,
    visitsNextCursor: detail?.visits_next_cursor ?? null,
  };
}

/** "January 5, 14:05"; empty for a time that can't be read. */
export function timeStamp(time: number): string {
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? '' : `${fmtDateFull(date)}, ${fmtTime24(date)}`;
}

export function linkExpiry({ expiry, expiresAt }: PublicLink): string {
  if (expiry === 'forever') return t('dash.shareNoExpiry');
  if (expiresAt) return timeStamp(expiresAt);
  return t(expiry === 'custom' ? 'dash.shareExpiryCustom' : `dash.shareDuration.${expiry}`);
}

function toVisit(visit: PublicLinkVisitRecord): PublicLinkVisit {
  return {
    id: visit.id,
    flag: flagOf(visit.country_code ?? ''),
    ip: visit.ip_address ?? '',
    device: [visit.device, visit.browser].filter(Boolean).join(' · '),
    visitedAt: Date.parse(visit.visited_at),
  };
}

/** Added to a capital letter, it gives the regional indicator; two of those make a flag. */
const TO_REGIONAL_INDICATOR = 0x1f1a5;

function flagOf(countryCode: string): string {
  if (!/^[a-z]{2}$/i.test(countryCode)) return '🌐';
  const letters = Array.from(countryCode.toUpperCase());
  return String.fromCodePoint(
    ...letters.map((letter) => TO_REGIONAL_INDICATOR + letter.charCodeAt(0)),
  );
}
