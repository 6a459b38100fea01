import { cleanPage } from '@/lib/pages/pageMarkup';

/** A story page brings everything it needs, so it may use any of that, and nothing from outside. */
const POLICY = [
  "default-src data: blob: 'unsafe-inline' 'unsafe-eval'",
  "frame-src 'none'",
  // A worker has ways out of its own, which no script of ours can close.
  "worker-src 'none'",
  "object-src 'none'",
  "form-action 'none'",
  "base-uri 'none'",
].join('; ');

/** A browser's contrast theme would leave the page's light texts on white. */
const OWN_COLORS = '<style>:root { forced-color-adjust: none }</style>';

/** A downloaded story page as it may be shown. The policy comes first, as one behind any text would be ignored. */
export const storyDocument = (page: string): string =>
  `<!doctype html><meta http-equiv="Content-Security-Policy" content="${POLICY}">${OWN_COLORS}${cleanPage(page)}`;
