/*
 * Lists an organisation's restaurant cash desks with the points they can belong to, and changes
 * those ties. A desk is tied to a binding and, where given, to a department, whose choices are
 * fetched for one binding at a time. Linking an agent client concerns the whole organisation, not
 * a single desk.
 */
import { api } from '../client';
import { path } from '../path';
import { flag, id, listOf, listOrEmpty, numberOrNull, shape, text, textOrNull } from '../reply';

export type Kassa = {
  id: string;
  computer_name: string | null;
  hostname: string | null;
  site_name: string | null;
  plugin_version?: string | null;
  last_seen_at: string | null;
  open_orders: number | null;
  /** Null while the desk is free. */
  binding_id: string | null;
  /**
   * When the caller of bind leaves the department out, null is sent in its place, because JSON
   * would drop an undefined field from the body.
   */
  department_id?: string | null;
  department_name: string | null;
};

/**
 * It carries both ids because a desk is bound by binding_id; the point_id alone is not enough for
 * bind or departments.
 */
export type KassaPoint = { point_id: string; binding_id: string; point_name: string };

export type KassasReply = {
  agent_client_id: string | null;
  agent_linked: boolean;
  kassas: Kassa[];
  points: KassaPoint[];
};

/** The readers of the fields that every kind of cash desk has. */
export const deskFields = {
  id,
  computer_name: textOrNull,
  hostname: textOrNull,
  site_name: textOrNull,
  last_seen_at: textOrNull,
};

const readKassas = shape<KassasReply>({
  agent_client_id: textOrNull,
  agent_linked: flag,
  kassas: listOf(
    shape<Kassa>({
      ...deskFields,
      open_orders: numberOrNull,
      binding_id: textOrNull,
      department_name: textOrNull,
    }),
  ),
  points: listOrEmpty(shape<KassaPoint>({ point_id: id, binding_id: id, point_name: text })),
});

/** Cash desks of restaurants, as the agent on each of them reports them. */
export const kassas = {
  list: (org: string) => api(path`/orgs/${org}/kassas`).then(readKassas),

  departments: (org: string, bindingId: string) =>
    api(path`/orgs/${org}/kassas/departments?binding_id=${bindingId}`).then(
      listOf(shape({ id, name: text })),
    ),

  /** Without a binding the desk becomes free. */
  bind: (org: string, kassa: string, bindingId: string | null, departmentId?: string | null) =>
    api(path`/orgs/${org}/kassas/${kassa}`, {
      method: 'PUT',
      body: { binding_id: bindingId, department_id: departmentId ?? null },
    }),

  link: (org: string, agentClientId: string) =>
    api(path`/orgs/${org}/agent-client`, {
      method: 'PUT',
      body: { agent_client_id: agentClientId },
    }),
};
