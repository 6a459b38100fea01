import { API_BASE } from '@/platform/network/service';

/** Segments that would change where a path leads. */
const NO_SEGMENT = ['', '.', '..'];

/**
 * A tagged template for request paths. Each value is encoded, so an id from a link or a push stays one segment.
 * Empty when a segment is invalid; the client refuses such a request.
 */
export function path(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  let built = texts[0] ?? '';
  for (const [place, value] of values.entries()) {
    const isSegment = !built.includes('?');
    if (isSegment && NO_SEGMENT.includes(String(value))) return '';
    built += encodeURIComponent(value) + (texts[place + 1] ?? '');
  }
  return built;
}

/** The query of the values that are set, in their order; empty when none is. */
export function query(values: Record<string, string | number | null | undefined>): string {
  const set = new URLSearchParams();
  for (const [name, value] of Object.entries(values)) {
    if (value != null && value !== '') set.append(name, String(value));
  }
  const text = set.toString();
  return text && `?${text}`;
}

/** The absolute URL of a path, for images and downloads; empty for an invalid path. */
export function serviceUrl(requestPath: string): string {
  return requestPath.startsWith('/') ? API_BASE + requestPath : '';
}
