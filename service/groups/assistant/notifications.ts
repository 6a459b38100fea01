/*
 * Serves a member's notification feed and the settings for it. `feedOf` resolves the caller's
 * membership and narrows the organisation's shared feed to what that member received; listing,
 * counting and marking as read all go through it. Marking writes the person's id into the shared
 * notification, so the next list and count see it. Settings sit in a map in memory: they fall back
 * to defaults until first saved and are gone when the process ends.
 */
import type {
  NotificationRecord,
  NotificationSettings,
  reports,
} from '../../../src/api/assistant/reports.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { route, type Call, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf, personOf } from '../../world/access.ts';
import { deckAttachmentOf } from '../reports/reportDeck.ts';
import type { Notification } from './notification.ts';
import { notificationFeed } from './notificationFeed.ts';

/**
 * `telegram_linked` is left out because it is worked out from the person on each read; a stored
 * copy could go stale.
 */
type Settings = Required<Omit<NotificationSettings, 'telegram_linked'>>;

/**
 * The quiet hours run past midnight, from 23 to 8, so the start may be greater than the end.
 */
const DEFAULT_SETTINGS: Settings = {
  push_enabled: true,
  quiet_enabled: true,
  quiet_from_hour: 23,
  quiet_to_hour: 8,
  push_types: { releases: true, answers: true, dashboards: true },
  telegram_releases: false,
};

/** The feed of reports, news and alerts, and how each member wants to hear of them. */
export const notifications: Group = ({ world, stateOf }) => {
  const feed = stateOf(notificationFeed);
  const settings = new Map<string, Settings>();
  // The key joins organisation and person, so someone in two organisations keeps separate settings
  // in each.
  const settingsKey = (call: Call) => `${membershipOf(world, call).org.id}/${call.personId}`;

  function feedOf(call: Call): Notification[] {
    const { org, member } = membershipOf(world, call);
    return feed.receivedBy(org, member);
  }

  return [
    route('GET /orgs/:org/notifications', (call) =>
      feedOf(call).map(({ texts, readBy, recipients: _recipients, deck, ...notification }) => {
        // The parameters above take `readBy`, `recipients` and `deck` out of the rest, so the
        // spread below does not tell a member who else got or read the notification.
        const place = { orgId: call.param('org'), notificationId: notification.id };
        const file = deck && deckAttachmentOf(deck, place, call.language);
        const { title, body } = say(texts, call.language);
        return {
          ...notification,
          ...(file && { attachments: [file], thumbnail_url: file.slide_urls[0] }),
          title,
          body_md: body,
          is_read: readBy.includes(call.personId),
        } satisfies NotificationRecord;
      }),
    ),

    route(
      'GET /orgs/:org/notifications/unread-count',
      (call) =>
        ({
          count: feedOf(call).filter(({ readBy }) => !readBy.includes(call.personId)).length,
        }) satisfies Reply<typeof reports.unreadCount>,
    ),

    route('POST /orgs/:org/notifications/:notification/read', (call) => {
      // The search covers the caller's own feed, so a notification meant for others gives the same
      // error as an unknown id.
      const found = feedOf(call).find(({ id }) => id === call.param('notification'));
      if (!found) throw notFound('NOTIFICATION_NOT_FOUND');
      markRead(found, call.personId);
    }),

    route('POST /orgs/:org/notifications/read-all', (call) => {
      for (const notification of feedOf(call)) markRead(notification, call.personId);
    }),

    route(
      'GET /orgs/:org/notification-settings',
      (call) =>
        ({
          ...(settings.get(settingsKey(call)) ?? DEFAULT_SETTINGS),
          telegram_linked: personOf(world, call).telegram !== null,
        }) satisfies NotificationSettings,
    ),

    route('PUT /orgs/:org/notification-settings', (call) => {
      const { body } = call;
      const types = body.record('push_types');
      // A missing flag counts as false, so leaving it out turns these messages off.
      const telegram_releases = body.has('telegram_releases') && body.flag('telegram_releases');
      // This check comes before the save, so a refused request leaves the earlier settings as they
      // were.
      if (telegram_releases && !personOf(world, call).telegram) {
        throw new Failure('TELEGRAM_NOT_LINKED', 409, {
          ru: 'Мессенджер не подключён',
          en: 'Not linked yet',
        });
      }
      // The whole record is replaced, not merged with the stored one.
      settings.set(settingsKey(call), {
        push_enabled: body.flag('push_enabled'),
        quiet_enabled: body.flag('quiet_enabled'),
        quiet_from_hour: body.number('quiet_from_hour'),
        quiet_to_hour: body.number('quiet_to_hour'),
        push_types: {
          releases: types.flag('releases'),
          answers: types.flag('answers'),
          dashboards: types.flag('dashboards'),
        },
        telegram_releases,
      });
    }),
  ];
};

/**
 * Marking twice adds the id once, so both routes can be repeated without effect.
 */
function markRead({ readBy }: Notification, personId: string) {
  if (!readBy.includes(personId)) readBy.push(personId);
}
