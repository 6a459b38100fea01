/** What a locally built page may do: run its own scripts and show what it carries, and reach nothing outside. */
const POLICY = [
  "default-src 'none'",
  "script-src 'unsafe-inline'",
  "style-src 'unsafe-inline'",
  'img-src data: blob:',
  'font-src data:',
  "connect-src 'none'",
  'media-src data: blob:',
  "object-src 'none'",
  "frame-src 'none'",
  "child-src 'none'",
  "worker-src 'none'",
  "form-action 'none'",
  "navigate-to 'none'",
  "base-uri 'none'",
].join('; ');

/** The `meta` element that stands in the head of every locally built page. */
export const WIDGET_SANDBOX_CSP = `<meta http-equiv="Content-Security-Policy" content="${POLICY}">`;

/**
 * The addresses that a web view takes on itself. All of them: it would hand any other to another app, with
 * whatever a page had written into it. `isLocalDocumentRequest` then refuses what is not local.
 */
export const LOCAL_DOCUMENT_ORIGINS = ['*'];

/** The loads that a view of a locally built page may carry out; every other one could take data out of it. */
export function isLocalDocumentRequest({ url }: { url: string }): boolean {
  return url === 'about:blank' || url.startsWith('data:text/html');
}
