/*
 * Lists and edits an organisation's report schedules, offers possible recipients and finds a
 * schedule's latest report. Schedules and notifications live in two shared states, joined by the
 * schedule id that a report's deck carries. Any member may read the list, while the other routes
 * go through `managedOrg` and so need 'master_user'.
 */
import { randomUUID } from 'node:crypto';
import type { reportSchedules as client } from '../../../src/api/assistant/reportSchedules.ts';
import { notFound } from '../../http/failure.ts';
import { route, type Call, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { notificationFeed } from '../assistant/notificationFeed.ts';
import { eligibleIds, readSchedule } from './scheduleFields.ts';
import { scheduleReply, scheduleState } from './scheduleState.ts';

const SCHEDULES = '/orgs/:org/report-schedules';

/** Recurring reports. Nothing here runs on a timetable: the only issues are previews and samples. */
export const reportSchedules: Group = ({ world, stateOf }) => {
  const schedules = stateOf(scheduleState);
  const feed = stateOf(notificationFeed);
  const managedOrg = (call: Call) => membershipOf(world, call, 'master_user').org;

  // Returns the stored object itself, which the patch route changes in place and the delete route
  // finds by identity.
  function requested(call: Call) {
    const org = managedOrg(call);
    const schedule = schedules.of(org).find(({ id }) => id === call.param('schedule'));
    if (!schedule) throw notFound('REPORT_SCHEDULE_NOT_FOUND');
    return { org, schedule };
  }

  return [
    route(`GET ${SCHEDULES}`, (call) =>
      schedules
        .of(membershipOf(world, call).org)
        .map((schedule) => scheduleReply(schedule, call.language)),
    ),

    route(`POST ${SCHEDULES}`, (call) => {
      const org = managedOrg(call);
      // The id comes after the spread and is made here, so the client can't choose it.
      const schedule = { ...readSchedule(call.body, org), id: randomUUID() };
      schedules.of(org).unshift(schedule);
      return scheduleReply(schedule, call.language);
    }),

    route(`PATCH ${SCHEDULES}/:schedule`, (call) => {
      const { org, schedule } = requested(call);
      // `readSchedule` throws before anything is assigned, so a refused patch leaves the schedule
      // as it was. It returns neither `id` nor `initial_preview_id`, so both survive.
      Object.assign(schedule, readSchedule(call.body, org, schedule));
      // A sample's phrase takes precedence over `name` in `scheduleReply`, so it has to go or the
      // new name would never show.
      if (call.body.has('name')) delete schedule.sampleName;
      return scheduleReply(schedule, call.language);
    }),

    route(`DELETE ${SCHEDULES}/:schedule`, (call) => {
      const { org, schedule } = requested(call);
      // The index can't be -1, since `requested` has just found the schedule in this same list.
      schedules.of(org).splice(schedules.of(org).indexOf(schedule), 1);
    }),

    route(
      `POST ${SCHEDULES}/eligible-recipients`,
      (call) =>
        eligibleIds(managedOrg(call), call.body.texts('point_ids')) satisfies Reply<
          typeof client.eligibleRecipients
        >,
    ),

    route(`POST ${SCHEDULES}/:schedule/latest-issue`, (call) => {
      const { org, schedule } = requested(call);
      const { member } = membershipOf(world, call);
      // The first match counts as the latest, which depends on the feed's order. With no report
      // yet, `latest` is undefined; the `latest &&` tests then skip both the comparison and the
      // delivery. Reports are matched by their `deck` object and not by id, because a copy gets a
      // new id but is given the same deck. It is also marked as read by the caller from the start.
      const [latest] = feed.of(org).filter(({ deck }) => deck?.scheduleId === schedule.id);
      // A manager who wasn't among its recipients gets a copy.
      const own =
        feed.receivedBy(org, member).find(({ deck }) => latest && deck === latest.deck) ??
        (latest &&
          feed.deliver(org.id, {
            ...latest,
            id: randomUUID(),
            recipients: [call.personId],
            readBy: [call.personId],
          }));
      // Null tells the client that this schedule has no report yet.
      return { notification_id: own?.id ?? null } satisfies Reply<typeof client.latestIssue>;
    }),
  ];
};
