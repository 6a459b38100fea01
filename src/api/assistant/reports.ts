/*
 * Reads an organisation's notification feed, marks notifications as read, and reads and changes
 * the push settings. The service takes the settings only as a whole, so a change goes through
 * `changeNewest`: they are read anew, the caller's function is applied, and `settingsBody` builds
 * what is sent. What the readers put in for a missing setting therefore also ends up in the saved
 * settings.
 */
import { changeNewest, type Send } from '../changeNewest';
import { api } from '../client';
import { path } from '../path';
import {
  boolean,
  flag,
  id,
  listOf,
  listOrEmpty,
  number,
  numberOrZero,
  orElse,
  orNull,
  shape,
  strings,
  text,
  textOrNull,
} from '../reply';

/** A notification's file. The URLs are relative to the API base. */
export type NotificationAttachment = {
  id: string;
  /** "presentation_pdf" for a report's presentation; every other kind is a plain file. */
  kind: string;
  filename: string;
  mime: string;
  size_bytes: number;
  page_count: number;
  orientation: 'portrait' | 'landscape';
  revision?: number;
  download_url: string;
  story_url?: string | null;
  slide_urls: string[];
  schedule_id?: string | null;
};

export type ReportPreparation = { status?: string; stage?: string };

/** One troubled data source of a "source_health" notification. */
export type NotificationSource = {
  binding_id: string;
  point_id: string;
  point_name: string;
  plugin: string;
  plugin_title: string;
  reason: string;
  missing_rights?: { code: string; name?: string }[] | null;
  login?: string | null;
};

export type NotificationAvatar = {
  icon?: string | null;
  text?: string | null;
  color?: string | null;
  image_base64?: string | null;
};

export type NotificationRecord = {
  id: string;
  kind: string;
  title: string;
  body_md: string;
  created_at: string;
  is_read: boolean;
  target_id: string | null;
  attachments?: NotificationAttachment[] | null;
  thumbnail_url?: string | null;
  avatar?: NotificationAvatar | null;
  preparation?: ReportPreparation | null;
  source_items?: NotificationSource[] | null;
  payload?: unknown;
};

const readAttachment = shape<NotificationAttachment>({
  id,
  kind: text,
  filename: text,
  mime: text,
  page_count: numberOrZero,
  size_bytes: numberOrZero,
  download_url: text,
  story_url: textOrNull,
  slide_urls: strings,
});

const readSource = shape<NotificationSource>({
  binding_id: text,
  point_id: text,
  point_name: text,
  plugin: text,
  plugin_title: text,
  reason: text,
  login: textOrNull,
});

const readNotification = shape<NotificationRecord>({
  id,
  kind: text,
  title: text,
  body_md: text,
  created_at: text,
  is_read: flag,
  target_id: textOrNull,
  attachments: listOrEmpty(readAttachment),
  thumbnail_url: textOrNull,
  avatar: orNull(
    shape<NotificationAvatar>({
      icon: textOrNull,
      text: textOrNull,
      color: textOrNull,
      image_base64: textOrNull,
    }),
  ),
  preparation: orNull(shape({})),
  source_items: orNull(listOf(readSource)),
});

/** The kinds of push notification that can be turned off; one that the service does not name is on. */
export const PUSH_TYPES = ['releases', 'answers', 'dashboards'] as const;
/**
 * Derived from the list, so a type added to `PUSH_TYPES` is also accepted by `isPushTypeOn` and
 * written by `settingsBody`.
 */
type PushType = (typeof PUSH_TYPES)[number];

export type NotificationSettings = {
  push_enabled: boolean;
  quiet_enabled: boolean;
  /**
   * May be greater than `quiet_to_hour`: the fallback runs from 23 to 8, across midnight.
   */
  quiet_from_hour: number;
  quiet_to_hour: number;
  push_types?: Partial<Record<PushType, boolean>> | null;
  telegram_releases?: boolean;
  telegram_linked?: boolean;
};

/**
 * Only an explicit false turns a type off. With `{ releases: false }`, "releases" is off and
 * "answers" is on; with null or no `push_types` at all, each type is on.
 */
export function isPushTypeOn({ push_types }: NotificationSettings, type: PushType): boolean {
  return push_types?.[type] !== false;
}

/**
 * The fallback hours are not just for show: after `changeNotificationSettings` an hour that was
 * missing is saved as 23 or 8, unless the change sets another.
 */
const readSettings = shape<NotificationSettings>({
  push_enabled: boolean,
  quiet_enabled: boolean,
  quiet_from_hour: orElse(number, 23),
  quiet_to_hour: orElse(number, 8),
  push_types: orNull(shape({})),
  telegram_releases: flag,
  telegram_linked: flag,
});

/** The notification feed and its push settings. */
export const reports = {
  notifications: (org: string) =>
    api(path`/orgs/${org}/notifications`).then(listOf(readNotification)),

  unreadCount: (org: string) =>
    api(path`/orgs/${org}/notifications/unread-count`).then(
      // Only a badge shows it: without it the notifications can still be read.
      shape<{ count: number }>({ count: numberOrZero }),
    ),

  markNotificationRead: (org: string, notification: string) =>
    api(path`/orgs/${org}/notifications/${notification}/read`, {
      method: 'POST',
      repeats: true,
    }),

  // The request doesn't say which notifications it means, so one that arrives before a repeated
  // sending may be marked as well.
  markAllNotificationsRead: (org: string) =>
    api(path`/orgs/${org}/notifications/read-all`, { method: 'POST', repeats: true }),

  // `send` is replaced while settings are being changed, so that they are read in the name of the
  // user who made the change.
  notificationSettings: (org: string, send: Send = api) =>
    send(path`/orgs/${org}/notification-settings`).then(readSettings),

  // `change` gets the whole settings and must return them whole, as in `{ ...newest,
  // quiet_enabled: true }`. It may run again on a fresh reading after a failed save, so it must
  // set a value and not flip the one it finds.
  changeNotificationSettings: (
    org: string,
    change: (newest: NotificationSettings) => NotificationSettings,
  ) => {
    const url = path`/orgs/${org}/notification-settings`;
    return changeNewest({
      url,
      async read(send) {
        const newest = await reports.notificationSettings(org, send);
        // Two copies from the start: `newest` stays as the service gave it, while `changed`
        // collects the changes. `settingsBody` compares them.
        return { newest, changed: newest };
      },
      // Changes that waited are applied one after another, each to the result of the one before,
      // and go out in one PUT.
      change: ({ newest, changed }) => ({ newest, changed: change(changed) }),
      save: ({ newest, changed }, send) =>
        send(url, { method: 'PUT', body: settingsBody(newest, changed) }),
    });
  },
};

/**
 * Leaves `telegram_linked` out, and `telegram_releases` too while Telegram is unlinked and the
 * switch is as it was read. Unlinked with false before and after, nothing about Telegram is sent;
 * changed from false to true, it is sent although unlinked, so that the user gets the refusal
 * instead of a silent loss.
 */
function settingsBody(
  newest: NotificationSettings,
  { telegram_linked, telegram_releases, ...changed }: NotificationSettings,
) {
  // Turned on after Telegram was unlinked elsewhere, the service has to refuse it.
  const withTelegram = telegram_linked || telegram_releases !== newest.telegram_releases;
  // Writes each known type out as a boolean: null becomes true for all three. These are spread
  // last, over the types that came from the service, so names unknown here are kept as they were.
  const types = PUSH_TYPES.map((type) => [type, isPushTypeOn(changed, type)]);
  return {
    ...changed,
    push_types: { ...changed.push_types, ...Object.fromEntries(types) },
    ...(withTelegram && { telegram_releases }),
  };
}
