import { changeNewest, type Send } from '../changeNewest';
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { ApiError, isOutcomeUnknown, MAYBE_CONNECTED_CODE } from '../errors';
import { path, query } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  numberOrNull,
  orElse,
  orNull,
  shape,
  string,
  strings,
  text,
  textOrNull,
} from '../reply';
import { isSameText } from '../sameText';
import { changeOnce, sendOnce } from '../sendOnce';
import { SLOW_OPERATION_MS } from '../transport/timeLimits';
import type { Binding } from './connection';
import { readConnectedSystem, readProgress } from './readConnection';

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

export type SettingsField = {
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
  /** "current", "additive", "pinned" or "breaking". */
  state: string;
  changes: unknown[];
};

type DatePeriod = { date_from: string; date_to: string };

export type Reconciliation = { kind: string; period?: DatePeriod | null; streams: string[] };

export type LastReconciliation = Reconciliation & {
  /** "ok", "partial" or "failed". */
  status: string;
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

const readField = shape<SettingsField>({
  key: id,
  label: text,
  kind: text,
  secure: flag,
  editable: flag,
  required: flag,
  value: textOrNull,
  has_value: flag,
  note: textOrNull,
});

type Connected = { binding_ids: string[] };

/** Never a failure: the source is connected, whatever the reply says about it. */
const readConnected = orElse(shape<Connected>({ binding_ids: strings }), {
  binding_ids: [],
} as Connected);

const readTable = shape<SheetTable>({ name: id, description: textOrNull });

const readSchema = shape<BindingSchema>({ state: id, changes: listOrEmpty((change) => change) });

const reconciliation = {
  kind: text,
  period: orNull(shape<DatePeriod>({ date_from: string, date_to: string })),
  streams: strings,
};

const readReconciliations = shape<Reconciliations>({
  supported: flag,
  last: orNull(
    shape<LastReconciliation>({
      ...reconciliation,
      status: text,
      finished_at: text,
      days_corrected: numberOrNull,
      days_checked: numberOrNull,
    }),
  ),
  upcoming: listOrEmpty(shape<UpcomingReconciliation>({ ...reconciliation, starts_at: text })),
});

/** There is a new source at these points, but with other settings: a colleague's, or the service has rewritten them. */
const UNCLEAR = 'unclear';

/** Whether a source has the address and the login of a request, as far as its settings show them. */
async function isAsRequested(
  org: string,
  { plugin_id, credentials, config, point_config }: ConnectRequest,
  { id, point_id }: Binding,
) {
  const asked: Record<string, unknown> = { ...credentials, ...config, ...point_config?.[point_id] };
  const settings = await connections.settings(org, plugin_id, id).catch((error: unknown) => {
    if (isOutcomeUnknown(error)) throw error;
    // Refused for good, it would also refuse every further try to connect.
    return null;
  });
  if (!settings) return false;
  return settings.fields.every(({ key, secure, value }) => {
    const wanted = asked[key];
    return secure || value === null || typeof wanted !== 'string' || isSameText(value, wanted);
  });
}

const bindings = async (org: string, plugin: string) =>
  (await connections.list(org))
    .filter(({ plugin_id }) => plugin_id === plugin)
    .flatMap((system) => system.bindings);

/** Whether the binding still has this point; any, when none is named. */
const serves = ({ point_id, point_ids }: Binding, pointId: string | undefined) =>
  !pointId || point_id === pointId || point_ids?.includes(pointId);

/** The data systems that an organisation has connected to its points. */
export const connections = {
  list: (org: string) => api(path`/orgs/${org}/connections`).then(listOf(readConnectedSystem)),

  async connect(org: string, body: ConnectRequest): Promise<Connected> {
    const connected = await sendOnce<Binding, Connected | typeof UNCLEAR>({
      kind: 'connection',
      // Without the credentials: passwords are not to be kept, and the settings tell the login.
      key: [org, body.plugin_id, body.point_ids, body.config, body.point_config],
      look: () => bindings(org, body.plugin_id),
      async find(added) {
        const there = added.filter((binding) =>
          [binding.point_id, ...(binding.point_ids ?? [])].some((id) =>
            body.point_ids.includes(id),
          ),
        );
        if (there.length === 0) return undefined;
        const fits = await Promise.all(there.map((one) => isAsRequested(org, body, one)));
        const own = there.filter((_, index) => fits[index]);
        return own.length > 0 ? { binding_ids: own.map(({ id }) => id) } : UNCLEAR;
      },
      idsOf: (done) => (done === UNCLEAR ? [] : done.binding_ids),
      send: () => api(path`/orgs/${org}/connections`, { method: 'POST', body }).then(readConnected),
    });
    if (connected === UNCLEAR) throw new ApiError(MAYBE_CONNECTED_CODE, null);
    return connected;
  },

  reauth: (org: string, plugin: string, bindingId: string, credentials: FieldValues) => {
    const url = path`/orgs/${org}/connections/${plugin}/reauth`;
    return api(url, {
      method: 'POST',
      body: { binding_id: bindingId, credentials },
      changes: url,
      repeats: true,
      silenceMs: SLOW_OPERATION_MS,
    });
  },

  settings: (org: string, plugin: string, binding: string) =>
    api(path`/orgs/${org}/connections/${plugin}/bindings/${binding}/settings`).then(
      shape({ fields: listOf(readField) }),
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
      silenceMs: SLOW_OPERATION_MS,
    }),

  sheetTabs: (org: string, plugin: string, binding: string, send: Send = api) =>
    send(path`/orgs/${org}/connections/${plugin}/bindings/${binding}/sheet-tabs`).then(
      shape({ editable: flag, tables: listOf(readTable) }),
    ),

  changeSheetTabs: (
    org: string,
    plugin: string,
    binding: string,
    change: (newest: SheetTable[]) => SheetTable[],
  ) => {
    const url = path`/orgs/${org}/connections/${plugin}/bindings/${binding}/sheet-tabs`;
    return changeNewest({
      url,
      read: async (send) => (await connections.sheetTabs(org, plugin, binding, send)).tables,
      change,
      save: (tables, send) => send(url, { method: 'PUT', body: { tables } }),
    });
  },

  /** The checks of the loaded data against their source. */
  reconciliations: (org: string, plugin: string, binding: string) =>
    api(path`/orgs/${org}/connections/${plugin}/bindings/${binding}/reconciliations`).then(
      readReconciliations,
    ),

  /** Reloads a period; with null dates the service chooses it. */
  refresh: (
    org: string,
    plugin: string,
    binding: string,
    body: { date_from: string | null; date_to: string | null },
  ) =>
    // Without a key: the service refuses a second refresh while one runs, whoever started it.
    changeOnce({
      async find() {
        const all = await bindings(org, plugin);
        return all.some(({ id, refresh }) => id === binding && refresh?.running) ? null : undefined;
      },
      send: () =>
        api(path`/orgs/${org}/connections/${plugin}/bindings/${binding}/refresh`, {
          method: 'POST',
          body,
        }).then(orNull(shape({ estimated_minutes: numberOrNull }))),
    }),

  async disconnect(org: string, plugin: string, pointId: string | undefined, bindingId: string) {
    // Without it the service would delete every binding of the system.
    if (!bindingId) throw new Error('Refusing to disconnect without a binding id');
    const system = path`/orgs/${org}/connections/${plugin}`;
    await deleteListed(
      system + query({ point_id: pointId, binding_id: bindingId }),
      bindingId,
      async () => (await bindings(org, plugin)).filter((binding) => serves(binding, pointId)),
    );
  },

  /** How far the data of each binding have been loaded. */
  progress: (org: string) => api(path`/orgs/${org}/ingestion-progress`).then(listOf(readProgress)),

  schema: (org: string, binding: string) =>
    api(path`/orgs/${org}/connections/${binding}/schema`).then(readSchema),

  resolveSchema(org: string, binding: string, action: 'accept_additive' | 'keep_pinned') {
    const url = path`/orgs/${org}/connections/${binding}/schema/resolve`;
    const rules = { changes: url, repeats: true };
    return api(url, { method: 'POST', body: { action }, ...rules }).then(readSchema);
  },
};
