/*
 * Turns operations on an organisation's assignments into requests and reads the replies. State
 * changes go through `act`, which puts an action name after the assignment's path, or straight to
 * `changed` where the method or path differs; both resolve to the assignment or null. Lists, runs
 * and journals are plain reads with readers of their own. `leave` stands apart: it hands
 * `deleteListed` the `list` call as its way to look.
 */
import { api } from '../client';
import { deleteListed, LEAVING } from '../deleteListed';
import { path, query } from '../path';
import { listOf, orNull } from '../reply';
import { readAssignment, readCandidate } from './assignment';
import { readJournal, readJournalDay, readRun } from './run';

/** Null when the change went through but the reply is no assignment; the caller then reloads it. */
const changed = (url: string, method: 'POST' | 'PATCH' | 'DELETE', body?: object) =>
  api(url, { method, body, changes: url }).then(orNull(readAssignment));

/**
 * `mute(org, 'a1', true)`, for example, posts { muted: true } to the path that ends in /a1/mute.
 * Actions without details pass no body.
 */
const act = (org: string, id: string, action: string, body?: object) =>
  changed(path`/orgs/${org}/agent/assignments/${id}/${action}`, 'POST', body);

export const assignments = {
  list: (org: string) => api(path`/orgs/${org}/agent/assignments`).then(listOf(readAssignment)),

  get: (org: string, id: string) =>
    api(path`/orgs/${org}/agent/assignments/${id}`).then(readAssignment),

  /** Launches a draft. */
  activate: (org: string, id: string) => act(org, id, 'activate'),
  applyChange: (org: string, id: string) => act(org, id, 'apply-change'),
  discardChange: (org: string, id: string) => act(org, id, 'discard-change'),
  /** Starts changing it by conversation in its thread. */
  startEdit: (org: string, id: string) => act(org, id, 'edit'),
  runNow: (org: string, id: string) => act(org, id, 'run'),
  mute: (org: string, id: string, muted: boolean) => act(org, id, 'mute', { muted }),

  // An icon alone doesn't type-check, as it needs its color beside it.
  update: (
    org: string,
    id: string,
    body: { short_title: string } | { icon: string; color: string },
  ) => changed(path`/orgs/${org}/agent/assignments/${id}`, 'PATCH', body),

  // Null, undefined and an empty `pausedUntil` all leave `paused_until` out, since spreading a
  // falsy value adds no keys: pausing without a time sends just { status: 'paused' }.
  setStatus: (
    org: string,
    id: string,
    status: 'active' | 'paused' | 'deleted',
    pausedUntil?: string | null,
  ) => act(org, id, 'status', { status, ...(pausedUntil && { paused_until: pausedUntil }) }),

  runs: (org: string, id: string, limit?: number) =>
    api(path`/orgs/${org}/agent/assignments/${id}/runs` + query({ limit })).then(listOf(readRun)),

  journal: (org: string, id: string) =>
    api(path`/orgs/${org}/agent/assignments/${id}/journal`).then(readJournal),

  journalDay: (
    org: string,
    id: string,
    date: string,
    options: { limit: number; cursor?: string | null; only?: 'problems' },
  ) =>
    api(path`/orgs/${org}/agent/assignments/${id}/journal/${date}` + query(options)).then(
      readJournalDay,
    ),

  // May include people who can't be added, so look at `available` before passing their ids to
  // `addRecipients`.
  candidates: (org: string, id: string) =>
    api(path`/orgs/${org}/agent/assignments/${id}/candidates`).then(listOf(readCandidate)),

  addRecipients: (org: string, id: string, userIds: string[]) =>
    act(org, id, 'recipients', { user_ids: userIds }),

  // Can't use `act`, which always posts: this is a DELETE with the member in the path and no body.
  removeRecipient: (org: string, id: string, user: string) =>
    changed(path`/orgs/${org}/agent/assignments/${id}/recipients/${user}`, 'DELETE'),

  /** The member stops receiving a shared assignment. */
  leave: (org: string, id: string) =>
    deleteListed(
      path`/orgs/${org}/agent/assignments/${id}/leave`,
      id,
      () => assignments.list(org),
      LEAVING,
    ),
};
