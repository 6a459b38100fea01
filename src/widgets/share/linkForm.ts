/*
 * Holds the draft of a new link and turns it into the API request. The sheet starts a draft,
 * merges the user's edits into it and checks canCreate before calling linkRequest, which does no
 * check of its own.
 */
import type { PublicLinkCreate, PublicLinkExpiry } from '@/api/dashboards/dashboardShares';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { serviceDate } from '@/lib/calendar/serviceClock';
import {
  defaultExpiry,
  expiryMoment,
  isExpiryChoiceValid,
  type CustomExpiry,
} from './customExpiry';
import { selectionIsoRange } from './linkPeriod';

/** The link about to be created. */
export type LinkForm = {
  selection: PeriodSelection;
  /** The dashboard's own words for the period, until the user applies another one. */
  label?: string;
  expiry: PublicLinkExpiry;
  /**
   * Filled from the start, so choosing 'custom' has a moment to show at once. With any other
   * expiry it stays out of the request.
   */
  custom: CustomExpiry;
};

export function newLinkForm(selection: PeriodSelection, label: string): LinkForm {
  return { selection, label, expiry: 'forever', custom: defaultExpiry(serviceDate()) };
}

export function canCreate({ expiry, custom }: LinkForm, now: Date): boolean {
  return expiry !== 'custom' || isExpiryChoiceValid(custom.day, custom.hour, now);
}

export function linkRequest({ selection, expiry, custom }: LinkForm): PublicLinkCreate {
  const { start, end } = selectionIsoRange(selection);
  return {
    period_type: selection.period,
    date_start: start,
    date_end: end,
    expiry_type: expiry,
    custom_expires_at: expiry === 'custom' ? expiryMoment(custom).toISOString() : null,
  };
}
