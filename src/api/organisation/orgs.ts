/*
 * Lists, creates, edits and leaves organisations, and sets their logos. `list` also serves two of
 * the changes: `create` looks there for an organisation that has already been made, and `leave`
 * for one that is still there. Listed and newly created organisations go through the same
 * `readOrg`, so callers can treat them alike.
 */
import type { OrgRole } from '@/lib/roles';
import { api, apiForm } from '../client';
import { deleteListed, LEAVING } from '../deleteListed';
import { path } from '../path';
import { id, listOf, numberOrNull, shape, text, textOrNull } from '../reply';
import { isSameText } from '../sameText';
import { ifShown, sendOnce, type Identified } from '../sendOnce';
import { formWithFile } from '../uploads';
import { readRole } from './role';

export type OrgRecord = {
  id: string;
  name: string;
  role: OrgRole;
  points_count?: number | null;
  country?: string | null;
  logo_url?: string | null;
  about?: string | null;
  industry?: string | null;
};

const readOrg = shape<OrgRecord>({
  id,
  name: text,
  role: readRole,
  points_count: numberOrNull,
  country: textOrNull,
  logo_url: textOrNull,
  about: textOrNull,
  industry: textOrNull,
});

/** Name and description are saved together: neither has to wait for the other. */
const edit = (org: string, body: { name: string } | { about: string }) =>
  api(path`/orgs/${org}`, {
    method: 'PATCH',
    body,
    changes: path`/orgs/${org}/${Object.keys(body).join()}`,
  });

export const orgs = {
  list: () => api('/orgs/').then(listOf(readOrg)),

  create: (
    body: { name: string; country: string; industry: string | null },
    before?: Identified[],
  ) =>
    sendOnce({
      kind: 'org',
      key: [body],
      before: ifShown(before),
      look: () => orgs.list(),
      // Only the name is compared: an added organisation with this name is taken for the new one,
      // whatever its country or industry.
      find: (added) => added.find((org) => isSameText(org.name, body.name)),
      send: () => api('/orgs/', { method: 'POST', body }).then(readOrg),
    }),

  /** What the AI chat of an organisation may draw on. */
  footprint: (org: string) =>
    api<{ allowed_ds_ids?: string[] | null }>(path`/orgs/${org}/footprint`),

  // `edit` names the change after the body's only key: `/orgs/o/name` here and `/orgs/o/about` for
  // the description, though both patch `/orgs/o`.
  rename: (org: string, name: string) => edit(org, { name }),

  updateAbout: (org: string, about: string) => edit(org, { about }),

  // The organisation's own id is what has to be missing from the list once the member has left.
  leave: (org: string) => deleteListed(path`/orgs/${org}/leave`, org, orgs.list, LEAVING),

  // The form is built before anything is sent, so a file that can't be prepared rejects without a
  // request.
  uploadLogo: async (org: string, fileUri: string) =>
    apiForm(path`/orgs/${org}/logo`, await formWithFile('file', fileUri), {
      repeats: true,
      changes: path`/orgs/${org}/logo`,
    }).then(shape<{ logo_url: string | null }>({ logo_url: textOrNull })),

  deleteLogo: (org: string) => api(path`/orgs/${org}/logo`, { method: 'DELETE' }),
};
