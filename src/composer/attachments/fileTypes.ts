import { colors } from '@/ui/tokens/colors';

export type FileKind = 'pdf' | 'excel' | 'csv' | 'generic';

const FILE_KIND_META: Record<FileKind, { color: string; label: string }> = {
  pdf: { color: colors.bad, label: 'PDF' },
  excel: { color: colors.ok, label: 'XLS' },
  csv: { color: colors.warn, label: 'CSV' },
  generic: { color: colors.textTertiary, label: 'DOC' },
};

/** The first extension of a MIME type is the one that `extForMime` gives. */
export const EXT_TO_MIME = {
  pdf: 'application/pdf',
  csv: 'text/csv',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
} as const;

export const UNKNOWN_MIME = 'application/octet-stream';
/** What Android calls a CSV file. */
const CSV_ALIAS = 'text/comma-separated-values';

/** The documents that can be attached to a message. */
export const DOCUMENT_TYPES: readonly string[] = [
  EXT_TO_MIME.pdf,
  EXT_TO_MIME.csv,
  CSV_ALIAS,
  EXT_TO_MIME.xls,
  EXT_TO_MIME.xlsx,
];
export const DOCUMENT_EXTENSIONS: readonly string[] = ['.pdf', '.csv', '.xls', '.xlsx'];

// A map, so that a file named "a.constructor" finds nothing.
const MIME_BY_EXT = new Map<string, string>(Object.entries(EXT_TO_MIME));

export function extOf(name: string): string {
  const dot = name.lastIndexOf('.');
  return dot < 0 ? '' : name.slice(dot + 1).toLowerCase();
}

export function fileKind(name: string): FileKind {
  const ext = extOf(name);
  if (ext === 'xls' || ext === 'xlsx') return 'excel';
  return ext === 'pdf' || ext === 'csv' ? ext : 'generic';
}

/** The colour and label of a file's icon. A sent photo comes back as a name only, and is no "DOC". */
export function fileBadge(name: string) {
  const isPhoto = mimeFor(name).startsWith('image/');
  return isPhoto ? { color: colors.brand, label: 'IMG' } : FILE_KIND_META[fileKind(name)];
}

export function hasKnownExtension(name: string): boolean {
  return MIME_BY_EXT.has(extOf(name));
}

export function mimeFor(name: string, mime?: string | null): string {
  return mime || (MIME_BY_EXT.get(extOf(name)) ?? UNKNOWN_MIME);
}

/** The MIME type in lower case, without parameters such as a charset. */
export function bareMime(mime?: string | null): string {
  return (mime?.split(';')[0] ?? '').trim().toLowerCase();
}

export function extForMime(mime?: string | null): string | undefined {
  const bare = bareMime(mime);
  if (bare === CSV_ALIAS) return 'csv';
  return [...MIME_BY_EXT].find(([, type]) => type === bare)?.[0];
}

const IMAGE_SIGNATURES = [
  ['/9j/', EXT_TO_MIME.jpg],
  ['iVBORw0KGgo', EXT_TO_MIME.png],
  ['UklGR', EXT_TO_MIME.webp],
] as const;

/** The type that the content itself shows: a picker that recompresses a photo still reports the original's. */
export function imageMimeOf(base64?: string | null, fallback?: string): string | undefined {
  return IMAGE_SIGNATURES.find(([start]) => base64?.startsWith(start))?.[1] ?? fallback;
}

const UTI_BY_EXT: Record<string, string> = {
  pdf: 'com.adobe.pdf',
  xls: 'com.microsoft.excel.xls',
  csv: 'public.comma-separated-values-text',
  png: 'public.png',
  jpg: 'public.jpeg',
  webp: 'org.webmproject.webp',
};

/** The uniform type identifier that the share sheet takes beside the MIME type. */
export function shareUti(mime: string): string {
  const bare = bareMime(mime);
  if (bare.includes('spreadsheetml')) return 'org.openxmlformats.spreadsheetml.sheet';
  const fallback = bare.startsWith('image/') ? 'public.image' : 'public.data';
  return UTI_BY_EXT[extForMime(bare) ?? ''] ?? fallback;
}
