import type { ImageSourcePropType } from 'react-native';
import type { PointField } from '@/api/data/catalog';
import type { TextKey } from '@/i18n/dictionary';

export type Credential = {
  key: string;
  /** The service sends a label; built-in systems have a `labelKey` and maybe an `example`. */
  label?: string;
  labelKey?: TextKey;
  example?: string;
  secure?: boolean;
  /** Required unless false. */
  required?: boolean;
};

export type Dataset = { title: string; summary: string | null };

/** A data system as the client shows it. Compared by identity: don't rebuild one on every render. */
export type SystemEntry = {
  id: string;
  /** A text key when it starts with "onb."; show it through `useSysName`. */
  name: string;
  catKey: TextKey;
  /** The plate's colour and letters where there is no logo. */
  bg: string;
  mark: string;
  logo?: ImageSourcePropType;
  glyph?: 'weather';
  badge?: 'cloud';
  /** Connected through a wizard instead of the credentials form. */
  custom?: 'gsheets' | 'pg';
  creds: Credential[];
  recommendedFor: string[];
  /** The first year of history that can be loaded, or "". */
  historyFrom: string;
  /** Needs the point's city. */
  geo?: true;
  provides?: string[];
  summary?: string;
  datasets?: Dataset[];
  visibility?: 'public' | 'private';
  soon?: true;
  pointFields?: PointField[];
  /** Bindings per point: null is unlimited, absent is one. */
  connectionLimit?: number | null;
};
