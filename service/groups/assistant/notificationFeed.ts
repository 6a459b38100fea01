import { randomUUID } from 'node:crypto';
import type { Service } from '../../service.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Member, Organisation } from '../../world/records.ts';
import { scheduleState } from '../pulse/scheduleState.ts';
import type { Notification } from './notification.ts';
import { sampleNotifications } from './sampleNotifications.ts';

type NewNotification = Pick<Notification, 'kind' | 'texts'> & Partial<Notification>;

/** Each organisation's notifications, newest first. Other groups and tests add to it with `deliver`. */
export function notificationFeed({ world, clock, stateOf }: Service) {
  const of = perRecord((org: Organisation) =>
    org.id === 'mindal' ? sampleNotifications(org, stateOf(scheduleState).of(org), clock) : [],
  );

  return {
    of,

    /** What a member has received. */
    receivedBy: (org: Organisation, { personId, joined_at }: Member) =>
      of(org).filter(({ recipients, created_at }) =>
        recipients ? recipients.includes(personId) : created_at >= joined_at,
      ),

    deliver(orgId: string, fields: NewNotification): Notification {
      const notification = {
        id: randomUUID(),
        created_at: clock.iso(),
        target_id: null,
        readBy: [],
        ...fields,
      };
      const org = world.organisations.find(({ id }) => id === orgId);
      // A job may finish after its organisation was deleted.
      if (org) of(org).unshift(notification);
      return notification;
    },
  };
}
