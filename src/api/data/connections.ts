import { api } from '../client';
import { path, query } from '../path';
import type { ConnectedSystem, IngestionProgress } from './connection';

type FieldValues = Record<string, string>;

export type ConnectRequest = {
  plugin_id: string;
  point_ids: string[];
  credentials: FieldValues;
  /** By point. */
  point_config?: Record<string, FieldValues>;
  /** The settings of the user's own sources. */
  config?: Record<string, unknown>;
};

export type BindingField = {
  key: string;
  label: string;
  kind: string;
  secure: boolean;
  editable: boolean;
  required: boolean;
  value: string | null;
  has_value: boolean;
  note?: string | null;
};

export type SheetTable = { name: string; header_row?: number | null; description?: string | null };

export type BindingSchema = {
  state: 'current' | 'additive' | 'pinned' | 'breaking';
  changes: unknown[];
};

type DatePeriod = { date_from: string; date_to: string };

type Reconciliation = { kind: string; period?: DatePeriod | null; streams: string[] };

export type LastReconciliation = Reconciliation & {
  status: 'ok' | 'partial' | 'failed';
  finished_at: string;
  days_corrected?: number | null;
  days_checked?: number | null;
};

export type UpcomingReconciliation = Reconciliation & { starts_at: string };

export type Reconciliations = {
  supported: boolean;
  last: LastReconciliation | null;
  upcoming: UpcomingReconciliation[];
};

/** The data systems that an organisation has connected to its points. */
export const connections = {
  list: (org: string) => api<ConnectedSystem[]>(path`/orgs/${org}/connections`),

  connect: (org: string, body: ConnectRequest) =>
    api<{ binding_ids: string[] }>(path`/orgs/${org}/connections`, { method: 'POST', body }),

  reauth: (org: string, plugin: string, bindingId: string, credentials: FieldValues) =>
    api(path`/orgs/${org}/connections/${plugin}/reauth`, {
      method: 'POST',
      body: { binding_id: bindingId, credentials },
    }),

  settings: (org: string, plugin: string, binding: string) =>
    api<{ fields: BindingField[] }>(
      path`/orgs/${org}/connections/${plugin}/bindings/${binding}/settings`,
    ),

  saveSettings: (
    org: string,
    plugin: string,
    binding: string,
    body: { credentials: FieldValues; config: FieldValues },
  ) =>
    api(path`/orgs/${org}/connections/${plugin}/bindings/${binding}/settings`, {
      method: 'PUT',
      body,
    }),

  sheetTabs: (org: string, plugin: string, binding: string) =>
    api<{ editable: boolean; tables: SheetTable[] }>(
      path`/orgs/${org}/connections/${plugin}/bindings/${binding}/sheet-tabs`,
    ),

  saveSheetTabs: (org: string, plugin: string, binding: string, tables: SheetTable[]) =>
    api(path`/orgs/${org}/connections/${plugin}/bindings/${binding}/sheet-tabs`, {
      method: 'PUT',
      body: { tables },
    }),

  /** The checks of the loaded data against their source. */
  reconciliations: (org: string, plugin: string, binding: string) =>
    api<Reconciliations>(
      path`/orgs/${org}/connections/${plugin}/bindings/${binding}/reconciliations`,
    ),

  /** Loads a period anew; with null dates what the service thinks right. */
  refresh: (
    org: string,
    plugin: string,
    binding: string,
    body: { date_from: string | null; date_to: string | null },
  ) =>
    api<{ estimated_minutes?: number | null }>(
      path`/orgs/${org}/connections/${plugin}/bindings/${binding}/refresh`,
      { method: 'POST', body },
    ),

  /** Without a point or a binding the whole system goes. */
  disconnect: (org: string, plugin: string, pointId?: string | null, bindingId?: string | null) =>
    api(
      path`/orgs/${org}/connections/${plugin}` +
        query({ point_id: pointId, binding_id: bindingId }),
      { method: 'DELETE' },
    ),

  /** How far the data of each binding have been loaded. */
  progress: (org: string) => api<IngestionProgress[]>(path`/orgs/${org}/ingestion-progress`),

  schema: (org: string, binding: string) =>
    api<BindingSchema>(path`/orgs/${org}/connections/${binding}/schema`),

  resolveSchema: (org: string, binding: string, action: 'accept_additive' | 'keep_pinned') =>
    api<BindingSchema>(path`/orgs/${org}/connections/${binding}/schema/resolve`, {
      method: 'POST',
      body: { action },
    }),
};
