/*
 * Turns request fields into a complete report schedule and decides who may receive it.
 * `readSchedule` serves new schedules and patches alike: it merges the request with the old values
 * first and then checks the merged result. `eligibleIds` supplies the list that recipients are
 * checked against, and is also used directly to offer recipients to choose from.
 */
import type { ReportScheduleWrite } from '../../../src/api/assistant/reportSchedules.ts';
import { badRequest, Failure } from '../../http/failure.ts';
import type { Fields } from '../../http/fields.ts';
import { hasRole, visiblePointIds } from '../../world/access.ts';
import type { Organisation } from '../../world/records.ts';

/** Those who may hear of all these points. */
export function eligibleIds(org: Organisation, pointIds: string[]): string[] {
  return org.members
    .filter((member) => {
      // Supervisors and those above qualify whatever the points are; others must see each one.
      // Someone who sees `abay` alone is left out once `dostyk` is asked for too. With no points,
      // `every` is true and all members qualify.
      const visible = visiblePointIds(org, member);
      return hasRole(member, 'master_user') || pointIds.every((id) => visible.includes(id));
    })
    .map(({ personId }) => personId);
}

/** A checked schedule from a request; fields that a patch leaves out come from `old`. */
export function readSchedule(
  body: Fields,
  org: Organisation,
  old?: ReportScheduleWrite,
): ReportScheduleWrite {
  // Without `old`, each field is read from the body, so its reader decides about missing values.
  // With it, a patch of just `hour` takes the new hour and keeps the other fields.
  const field = <Name extends keyof ReportScheduleWrite>(
    name: Name,
    read: (name: Name) => ReportScheduleWrite[Name],
  ) => (old && !body.has(name) ? old[name] : read(name));
  // The two theme fields change as a pair. If a patch names just a preset, the old `theme_id` must
  // not survive, because `themeOf` looks at that one first and the new preset would have no
  // effect.
  const theme = body.has('theme_id') || body.has('theme_preset') ? undefined : old;
  // The prompt doesn't go through `field`: once a schedule has one, it stays, even if a patch
  // sends another.
  const schedule: ReportScheduleWrite = {
    name: field('name', (name) => body.filled(name)),
    cadence: field('cadence', (name) => body.oneOf(name, ['daily', 'weekly', 'monthly'])),
    hour: field('hour', (name) => body.number(name)),
    minute: field('minute', (name) => body.number(name)),
    prompt: old?.prompt ?? body.filled('prompt'),
    active: field('active', (name) => body.flag(name)),
    point_ids: field('point_ids', (name) => body.texts(name)),
    recipient_ids: field('recipient_ids', (name) => body.texts(name)),
    avatar: field('avatar', (name) => readAvatar(body.record(name))),
    presentation_enabled: field('presentation_enabled', (name) => body.flag(name)),
    presentation_orientation: field('presentation_orientation', (name) =>
      body.oneOf(name, ['portrait', 'landscape']),
    ),
    theme_id: theme ? theme.theme_id : body.optional('theme_id'),
    theme_preset: theme ? theme.theme_preset : body.optional('theme_preset'),
  };
  // This and the recipient check look at the merged schedule, so a patch that changes just the
  // points is refused if a recipient kept from before can't see the new ones.
  if (schedule.point_ids.length === 0) throw badRequest('point_ids');
  const eligible = eligibleIds(org, schedule.point_ids);
  if (schedule.recipient_ids.some((id) => !eligible.includes(id))) {
    throw new Failure('RECIPIENT_NOT_ELIGIBLE', 409, {
      ru: 'У одного из получателей нет доступа к выбранным объектам',
      kk: 'Алушылардың бірінде таңдалған нүктелерге қолжетімділік жоқ',
      ky: 'Алуучулардын биринде тандалган объекттерге уруксат жок',
      uz: 'Qabul qiluvchilardan birida tanlangan nuqtalarga ruxsat yoʻq',
      en: 'One of the recipients has no access to the chosen locations',
      tr: 'Alıcılardan birinin seçilen lokasyonlara erişimi yok',
    });
  }
  return schedule;
}

function readAvatar(avatar: Fields) {
  return {
    icon: avatar.optional('icon'),
    text: avatar.optional('text'),
    color: avatar.text('color'),
    image_base64: avatar.optional('image_base64'),
  };
}
