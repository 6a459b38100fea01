/*
 * Picks the message for a refused connection from the error's code. Denied permissions come first,
 * as their text may list the missing rights; then the table of exact codes, then the general
 * endings. A code that nothing matches gives null, leaving the caller without a specific text.
 */
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { isRecord } from '@/lib/isRecord';
import { rightsBullets, validRights } from '../status/problems';

/** Null where a general rule would mislead: review sites have no login to check. */
const KEYS: ReadonlyMap<string, TextKey | null> = new Map([
  ['REVIEWS_2GIS_AUTH_FAILED', null],
  ['REVIEWS_YANDEX_AUTH_FAILED', null],
  ['REVIEWS_YANDEX_PROXY_DOWN', 'mng.set.errUnavailable'],
  ['SETTINGS_URL_INVALID', 'mng.set.errUrl'],
  ['SETTINGS_VALUE_REQUIRED', 'mng.set.errUrl'],
  ['REVIEWS_2GIS_REJECTED', 'mng.set.errUrl'],
  ['REVIEWS_2GIS_CONFIG_INVALID', 'mng.set.errUrl'],
  ['REVIEWS_YANDEX_CONFIG_INVALID', 'mng.set.errUrl'],
  ['REVIEWS_YANDEX_NO_PANEL', 'mng.set.errUrl'],
  ['IIKO_SERVER_REJECTED', 'mng.set.errServer'],
  ['IIKO_SERVER_NOT_FOUND', 'mng.set.errServer'],
  ['FITBASE_CLUB_REJECTED', 'mng.set.errServer'],
  ['SETTINGS_VALUE_INVALID', 'mng.set.errValue'],
]);

/** Why a system refused its access details; null when the error doesn't say. */
export function settingsErrorText(error: unknown, name: string, t: Translate): string | null {
  const code = errorCodeOf(error);
  if (code.endsWith('_PERMISSION_DENIED')) {
    // When the error carries no data record, false goes in here instead of a list.
    const rights = validRights(
      isRecord(error) && isRecord(error.data) && error.data.missing_rights,
    );
    if (rights.length === 0) return t('mng.set.errRightsUnknown', { name });
    return t('mng.set.errRights', { name, rights: rightsBullets(rights) });
  }
  const key = KEYS.get(code);
  // Undefined means the code is not listed and the endings below still apply. A listed null is an
  // answer in itself and stops here, before the ending for failed logins could match.
  if (key !== undefined) return key && t(key, { name });
  if (code.endsWith('_UNAVAILABLE')) return t('mng.set.errUnavailable', { name });
  return code.endsWith('_AUTH_FAILED') ? t('mng.set.errAuth') : null;
}
