import { API_BASE } from '../platform/network/service';

/** Values that would make a path lead somewhere else than it says. */
const NO_SEGMENT = ['', '.', '..'];

/**
 * A request path from a template, each inserted value encoded: an id from a link or a push stays one segment.
 * Empty when a segment can't be one; the client refuses to send such a request.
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

/** The full address of a path, for what is loaded without the client; empty for a refused path. */
export function serviceUrl(requestPath: string): string {
  return requestPath.startsWith('/') ? API_BASE + requestPath : '';
}
