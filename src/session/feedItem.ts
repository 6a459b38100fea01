import type { NotificationRecord } from '@/api/assistant/reports';
import { fmtDayMonthShort, fmtTime24 } from '@/i18n/dates';
import { t } from '@/i18n/translate';
import { calendarDaysAgo } from '@/lib/calendar/dayKey';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { agentThreadTarget, type AgentThreadTarget } from './intents/agentIntents';

/** A notification as lists show it. */
export type FeedItem = {
  id: string;
  title: string;
  /** The day it came, in words. */
  day: string;
  /** "09:05" */
  time: string;
  /** The first line of its text. */
  snippet: string;
  md: string;
  /**
   * "ai_report", "ai_reports", "source_health", "trigger", "widget_done", "new_member" or "news", and
   * "ai_answer", which belongs to the chat. The service may add others.
   */
  kind: string;
  isRead: boolean;
  /** What it is about; the conversation of an "ai_answer". */
  targetId: string | null;
  attachments: NonNullable<NotificationRecord['attachments']>;
  createdAt: string;
  /** A path of the service, to be fetched with the session's authorisation. */
  thumbnailUrl: string | null;
  avatar: NonNullable<NotificationRecord['avatar']> | null;
  /** Set while a report's presentation is still being built. */
  preparation: NonNullable<NotificationRecord['preparation']> | null;
  /** The troubled data sources of a "source_health". */
  sourceItems: NonNullable<NotificationRecord['source_items']> | null;
  agentThread: AgentThreadTarget | null;
};

export function feedItemFromRecord(record: NotificationRecord, now = serviceDate()): FeedItem {
  const createdAt = new Date(record.created_at);
  return {
    id: record.id,
    title: record.title,
    day: dayOf(createdAt, now),
    time: fmtTime24(createdAt),
    snippet: firstLineOf(record.body_md),
    md: record.body_md,
    kind: record.kind,
    isRead: record.is_read,
    targetId: record.target_id ?? null,
    attachments: record.attachments ?? [],
    createdAt: record.created_at,
    thumbnailUrl: record.thumbnail_url ?? null,
    avatar: record.avatar ?? null,
    preparation: record.preparation ?? null,
    sourceItems: record.source_items ?? null,
    agentThread: record.kind === 'trigger' ? threadOf(record) : null,
  };
}

function dayOf(date: Date, now: Date): string {
  const daysAgo = calendarDaysAgo(date, now);
  if (daysAgo === 0) return t('common.today');
  if (daysAgo === 1) return t('common.yesterday');
  return fmtDayMonthShort(date.getDate(), date.getMonth());
}

function firstLineOf(text: string): string {
  const lines = text.split('\n').map((line) =>
    line
      .replace(/^#+\s*/, '')
      .replaceAll('**', '')
      .trim(),
  );
  return lines.find((line) => line !== '') ?? '';
}

function threadOf({ payload, target_id }: NotificationRecord): AgentThreadTarget | null {
  return agentThreadTarget(payload) ?? agentThreadTarget({ dialog_id: target_id });
}
