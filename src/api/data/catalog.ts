/*
 * Fetches the data systems on offer and reads each into a `CatalogItem`, which also describes what
 * has to be filled in to connect it: `credentials` for the system and `point_fields` for a point.
 */
import { api } from '../client';
import { query } from '../path';
import {
  boolean,
  flag,
  id,
  listOf,
  listOrEmpty,
  numberOrNull,
  orElse,
  shape,
  strings,
  text,
  textOrNull,
} from '../reply';

export type CredentialField = { key: string; label: string; secure: boolean; required: boolean };

export type PointField = {
  key: string;
  label: string;
  required: boolean;
  kind?: string | null;
  note?: string | null;
};

/** A data system that an organisation can connect. */
export type CatalogItem = {
  id: string;
  title: string;
  category?: string | null;
  order?: number | null;
  /** The system needs to know the point's city. */
  geo?: boolean;
  provides?: string[] | null;
  summary?: string | null;
  datasets?: { title: string; summary: string }[] | null;
  visibility?: string | null;
  soon?: boolean;
  /** Connected through a wizard of its own. */
  custom?: 'gsheets' | 'pg' | null;
  credentials?: CredentialField[] | null;
  point_fields?: PointField[] | null;
  recommended_for?: string[] | null;
  max_connections_per_source?: number | null;
};

/**
 * A credential whose `required` can't be read counts as required, so a form asks for it rather
 * than letting it be skipped. The `required` of a point field goes through `flag` and has no such
 * fallback to true.
 */
const readItem = shape<CatalogItem>({
  id,
  title: text,
  order: numberOrNull,
  geo: flag,
  soon: flag,
  summary: textOrNull,
  provides: strings,
  datasets: listOrEmpty(shape({ title: text, summary: text })),
  credentials: listOrEmpty(
    shape<CredentialField>({ key: id, label: text, secure: flag, required: orElse(boolean, true) }),
  ),
  point_fields: listOrEmpty(
    shape<PointField>({ key: id, label: text, required: flag, note: textOrNull }),
  ),
  recommended_for: strings,
});

/**
 * The organisation goes into the query, so a list fetched for one may not fit another.
 */
export const catalog = {
  /** Without an organisation: the systems that everyone sees. */
  list: (org?: string | null) => api('/catalog/' + query({ org_id: org })).then(listOf(readItem)),
};
