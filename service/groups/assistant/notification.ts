import type { NotificationRecord } from '../../../src/api/assistant/reports.ts';
import type { Localized } from '../../language.ts';
import type { ReportDeck } from '../reports/reportDeck.ts';

export type Notification = Omit<NotificationRecord, 'title' | 'body_md' | 'is_read'> & {
  texts: Localized<{ title: string; body: string }>;
  /** Ids of the people who have read it. */
  readBy: string[];
  /** The ids of those who get it; everyone who was in the organisation by then, without it. */
  recipients?: string[];
  /** A report's presentation, which the feed gives as its attachment. */
  deck?: ReportDeck;
};
