import type { OrgRole } from '../../lib/roles';
import { api, apiForm } from '../client';
import { path } from '../path';
import { formWithFile } from '../uploads';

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

const edit = (org: string, body: { name: string } | { about: string }) =>
  api(path`/orgs/${org}`, { method: 'PATCH', body });

export const orgs = {
  list: () => api<OrgRecord[]>('/orgs/'),

  create: (body: { name: string; country: string; industry: string | null }) =>
    api<OrgRecord>('/orgs/', { method: 'POST', body }),

  /** What the AI chat of an organisation may draw on. */
  footprint: (org: string) =>
    api<{ allowed_ds_ids?: string[] | null }>(path`/orgs/${org}/footprint`),

  rename: (org: string, name: string) => edit(org, { name }),

  updateAbout: (org: string, about: string) => edit(org, { about }),

  leave: (org: string) => api(path`/orgs/${org}/leave`, { method: 'POST' }),

  uploadLogo: async (org: string, fileUri: string) =>
    apiForm<{ logo_url?: string | null }>(
      path`/orgs/${org}/logo`,
      await formWithFile('file', fileUri),
    ),

  deleteLogo: (org: string) => api(path`/orgs/${org}/logo`, { method: 'DELETE' }),
};
