/*
 * Serves the cash desks of an organisation in two families, pos desks tied to iiko bindings and
 * Frontol desks tied straight to points. The sample desks are built per organisation, and the PUT
 * routes edit those objects in place, so the code relies on perRecord giving the same object back
 * for the same organisation. Reading a list takes the master_user role, while changing a desk or
 * the agent client takes admin. One client id serves both families, so linking it shows up in both
 * lists. Bindings come from the state shared with sourceBindings, which is how a desk follows
 * changes made there.
 */
import type { FrontolKassasReply } from '../../../src/api/data/frontolKassas.ts';
import type { kassas as client, KassasReply } from '../../../src/api/data/kassas.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { route, type Call, type Reply } from '../../http/routes.ts';
import { say, type Phrase } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';
import { sourceBindings } from './sourceBindings.ts';

/**
 * One shape for both families; boundTo is what tells them apart, as its meaning depends on the
 * list that the desk sits in.
 */
type Desk = {
  id: string;
  /** A binding's id, or for a Frontol desk a point's. */
  boundTo: string | null;
  /** Null for a desk that has never been online. */
  silentHours: number | null;
  /**
   * A key of DEPARTMENTS, not a readable name. The sample Frontol desks have none, and the Frontol
   * reply does not send it.
   */
  department?: string | null;
};

/**
 * The keys are the ids that the departments route sends out and that a desk stores, so renaming
 * one orphans the desks that hold it. Entry order is the order in which clients receive them.
 */
const DEPARTMENTS: Record<string, Phrase> = {
  hall: { ru: 'Зал', kk: 'Зал', ky: 'Зал', uz: 'Zal', en: 'Dining room', tr: 'Salon' },
  bar: { ru: 'Бар', kk: 'Бар', ky: 'Бар', uz: 'Bar', en: 'Bar', tr: 'Bar' },
  terrace: {
    ru: 'Терраса',
    kk: 'Терраса',
    ky: 'Терраса',
    uz: 'Terrasa',
    en: 'Terrace',
    tr: 'Teras',
  },
  delivery: {
    ru: 'Доставка',
    kk: 'Жеткізу',
    ky: 'Жеткирүү',
    uz: 'Yetkazish',
    en: 'Delivery',
    tr: 'Teslimat',
  },
};

/**
 * Only two organisations start with desks: mindal has four pos desks and tal has two Frontol ones.
 * Any other starts unlinked with empty lists.
 */
function sampleDesks({ id }: Organisation): {
  clientId: string | null;
  pos: Desk[];
  frontol: Desk[];
} {
  // The arrays are built inside the function, so organisations never edit each other's desks. The
  // bound ids follow the pattern of sampleBindings, as in iiko-abay. pos-4 covers a desk that is
  // unbound and has never been online.
  const pos = [
    { id: 'pos-1', boundTo: 'iiko-abay', silentHours: 0, department: 'hall' },
    { id: 'pos-2', boundTo: 'iiko-abay', silentHours: 5, department: 'bar' },
    { id: 'pos-3', boundTo: 'iiko-dostyk', silentHours: 0, department: 'hall' },
    { id: 'pos-4', boundTo: null, silentHours: null },
  ];
  const frontol = [
    { id: 'till-1', boundTo: 'samal', silentHours: 0 },
    { id: 'till-2', boundTo: null, silentHours: 0 },
  ];
  if (id === 'mindal') return { clientId: 'client-1042', pos, frontol: [] };
  return id === 'tal'
    ? { clientId: 'client-1187', pos: [], frontol }
    : { clientId: null, pos: [], frontol: [] };
}

/** Cash desks on which the plugin is installed. */
export const kassas: Group = ({ world, clock, stateOf }) => {
  const desksOf = perRecord(sampleDesks);
  const adminDesks = (call: Call) => desksOf(membershipOf(world, call, 'admin').org);

  // The kind limits the search to one family, so till-1 is not found through the pos route. It
  // returns the stored object itself, which callers change directly.
  function deskOf(call: Call, kind: 'pos' | 'frontol'): Desk {
    const desk = adminDesks(call)[kind].find(({ id }) => id === call.param('desk'));
    if (!desk) throw notFound('KASSA_NOT_FOUND');
    return desk;
  }

  // The part of a reply that both families share. Zero silent hours gives the current time, while
  // null stays null, which is why the test is against null and not for a falsy value.
  const deskReply = ({ id, silentHours }: Desk) => ({
    id,
    computer_name: id.toUpperCase(),
    hostname: `${id}.local`,
    site_name: null,
    last_seen_at: silentHours === null ? null : clock.ago({ hours: silentHours }),
  });

  return [
    route('GET /orgs/:org/kassas', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      const { clientId, pos } = desksOf(org);
      // Only iiko bindings can own a pos desk, so these serve both to resolve the desks and to
      // fill the points to choose from.
      const bindings = stateOf(sourceBindings)
        .of(org)
        .filter(({ system }) => system.id === 'iiko');
      return {
        agent_client_id: clientId,
        agent_linked: clientId !== null,
        kassas: pos.map((desk) => {
          // A desk without a department looks up the empty key, which has no entry, so its
          // department_name becomes null.
          const department = DEPARTMENTS[desk.department ?? ''];
          // The stored id is sent only while such a binding still exists. If iiko-dostyk is
          // removed, pos-3 is reported as unbound although its boundTo is unchanged.
          const binding_id = bindings.find(({ id }) => id === desk.boundTo)?.id ?? null;
          return {
            ...deskReply(desk),
            open_orders: 7,
            binding_id,
            department_name: department ? say(department, call.language) : null,
          };
        }),
        points: bindings.map(({ id, pointId }) => ({
          binding_id: id,
          point_id: pointId,
          point_name: org.points.find((point) => point.id === pointId)?.name ?? '',
        })),
      } satisfies KassasReply;
    }),

    route('GET /orgs/:org/kassas/departments', (call) => {
      // Called for its access check alone; the result is not needed, as the departments are the
      // same for every organisation.
      membershipOf(world, call, 'admin');
      return Object.entries(DEPARTMENTS).map(([id, name]) => ({
        id,
        name: say(name, call.language),
      })) satisfies Reply<typeof client.departments>;
    }),

    route('PUT /orgs/:org/kassas/:desk', (call) => {
      const desk = deskOf(call, 'pos');
      const [boundTo, department] = [
        call.body.optional('binding_id'),
        call.body.optional('department_id'),
      ];
      // A binding needs a department, but a request without a binding passes, which is how a desk
      // is unbound.
      if (boundTo && !department)
        throw new Failure('KASSA_DEPARTMENT_REQUIRED', 422, {
          ru: 'Выберите подразделение',
          kk: 'Бөлімшені таңдаңыз',
          ky: 'Бөлүмдү тандаңыз',
          uz: 'Boʻlimni tanlang',
          en: 'Choose a department',
          tr: 'Bir departman seçin',
        });
      // Both fields are replaced together, so unbinding without a department also clears the old
      // one.
      Object.assign(desk, { boundTo, department });
    }),

    route('PUT /orgs/:org/agent-client', (call) => {
      const desks = adminDesks(call);
      // The pattern is not anchored, so an id is picked out of longer pasted text: "ID:
      // client-1042" gives client-1042. With no match, the empty array leaves id undefined and the
      // request is refused.
      const [id] = /client-\d+/.exec(call.body.text('agent_client_id')) ?? [];
      if (!id)
        throw new Failure('AGENT_CLIENT_INVALID', 422, {
          ru: 'ID клиента выглядит как client-1042',
          kk: 'Клиент ID үлгісі: client-1042',
          ky: 'Кардардын ID’синин үлгүсү: client-1042',
          uz: 'Mijoz ID namunasi: client-1042',
          en: 'A client ID looks like client-1042',
          tr: 'Müşteri kimliği şöyle görünür: client-1042',
        });
      desks.clientId = id;
    }),

    route('GET /orgs/:org/frontol-kassas', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      const { clientId, frontol } = desksOf(org);
      return {
        agent_linked: clientId !== null,
        kassas: frontol.map((desk) => ({
          ...deskReply(desk),
          reader_version: '1.4',
          open_cheques: 1,
          point_id: desk.boundTo,
        })),
        points: org.points.map(({ id, name }) => ({ point_id: id, point_name: name })),
      } satisfies FrontolKassasReply;
    }),

    route('PUT /orgs/:org/frontol-kassas/:desk', (call) => {
      // Here the binding target is a point's id, as Frontol desks do not go through a source
      // binding.
      deskOf(call, 'frontol').boundTo = call.body.optional('point_id');
    }),
  ];
};
