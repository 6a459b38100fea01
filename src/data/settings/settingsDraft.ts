import type { SettingsField } from '@/api/data/connections';
import { buildSettings } from '@/platform/version/buildSettings';

/** The text of the inputs that were edited, by field key. */
export type Edits = ReadonlyMap<string, string>;

/** A secret's input starts empty: leaving it so keeps the stored one. */
export function inputText({ key, secure, value }: SettingsField, edits: Edits): string {
  return edits.get(key) ?? (secure ? '' : (value ?? ''));
}

export function settingsDraft(fields: SettingsField[], edits: Edits) {
  const editable = fields.filter((field) => field.editable);
  const trimmed = (field: SettingsField) => inputText(field, edits).trim();
  const changed = editable.filter(
    (field) => trimmed(field) !== (field.secure ? '' : (field.value ?? '').trim()),
  );
  const credentials = changed.filter(({ kind }) => kind === 'credential');
  const config = changed.filter(({ kind }) => kind !== 'credential');
  return {
    dirty: changed.length > 0,
    valid: editable.every(
      (field) => !field.required || trimmed(field) !== '' || (field.secure && field.has_value),
    ),
    /** Anything but a new title may point the binding at other data. */
    needsConfirmation: config.some(({ key }) => key !== 'title'),
    payload: {
      credentials: Object.fromEntries(
        credentials.map((field) => [
          field.key,
          field.secure ? inputText(field, edits) : trimmed(field),
        ]),
      ),
      config: Object.fromEntries(config.map((field) => [field.key, trimmed(field)])),
    },
  };
}

/** The web address of a spreadsheet that was stored as a link, with or without a scheme, or as a bare id. */
export function sheetOpenUrl(stored: string): string {
  const link = stored.trim();
  if (/^https?:\/\//i.test(link)) return link;
  if (/^[\w-]{20,}$/.test(link))
    return `https://${buildSettings.sheetsHost}/spreadsheets/d/${link}/edit`;
  return `https://${link}`;
}
