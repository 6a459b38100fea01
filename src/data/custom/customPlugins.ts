/*
 * Defines the plugin ids with their display names and turns a failed probe or connection into text
 * for the user.
 */
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { saveErrorMessage } from '@/ui/feedback/saveFeedback';
import { settingsErrorText } from '../forms/settingsErrorText';

const KEYS: ReadonlyMap<string, TextKey> = new Map([
  ['GSHEETS_NO_ACCESS', 'csrc.gs.errAccess'],
  ['GSHEETS_URL_INVALID', 'csrc.gs.errLink'],
  ['GSHEETS_OFFICE_FILE', 'csrc.gs.errOffice'],
  ['PGEXT_HOST_NOT_FOUND', 'csrc.pg.errHost'],
  ['PGEXT_DB_NOT_FOUND', 'csrc.pg.errDatabase'],
]);

/**
 * `CustomPlugin` is derived from these keys, so adding an entry also widens the type.
 */
export const SOURCE_NAMES = { gsheets: 'Google Sheets', pgext: 'PostgreSQL' };

export type CustomPlugin = keyof typeof SOURCE_NAMES;

/** A catalogue system's `custom` kind as a plugin id. */
export const pluginOfKind = (kind: string): CustomPlugin => (kind === 'pg' ? 'pgext' : 'gsheets');

/**
 * Goes from specific to general: a known error code first, then the settings text with the
 * source's name, and the general save message only if that gives null or undefined.
 */
export function wizardErrorText(error: unknown, plugin: CustomPlugin, t: Translate): string {
  const key = KEYS.get(errorCodeOf(error));
  if (key) return t(key);
  return settingsErrorText(error, SOURCE_NAMES[plugin], t) ?? saveErrorMessage(error);
}
