/** The CSP of a locally built page: it may run its own scripts and show inline assets, but not use the network. */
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
  // Browsers don't know this one, and log an error for every page that has it.
  ...(process.env.EXPO_OS === 'web' ? [] : ["navigate-to 'none'"]),
  "base-uri 'none'",
].join('; ');

/** The `meta` element in the head of every locally built page. */
export const WIDGET_SANDBOX_CSP = `<meta http-equiv="Content-Security-Policy" content="${POLICY}">`;

/**
 * The web view's `originWhitelist`. It allows everything, because any other URL would be handed to another app, with
 * whatever a page wrote into it. `isLocalDocumentRequest` then refuses what is not local.
 */
export const LOCAL_DOCUMENT_ORIGINS = ['*'];

/**
 * Whether a locally built page may make this load; any other could leak data. That includes `data:`, which Android's
 * web view lets a page open: the new one would have no CSP.
 */
export function isLocalDocumentRequest({ url }: { url: string }): boolean {
  return url === 'about:blank';
}

/** Whether the loaded page is the one that the app gave to the web view, which may report it by either address. */
export function isLocalDocument(url: string): boolean {
  return url === 'about:blank' || url.startsWith('data:text/html');
}
