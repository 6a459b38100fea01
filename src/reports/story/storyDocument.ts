import { withMarkupFirst, withoutLeakyMarkup } from '../../lib/pages/pageMarkup';

/** A story page brings everything it needs, so it may use any of that, and nothing from outside. */
const POLICY = [
  "default-src data: blob: 'unsafe-inline' 'unsafe-eval'",
  "frame-src 'none'",
  "object-src 'none'",
  "form-action 'none'",
  "base-uri 'none'",
].join('; ');

/** A downloaded story page as it may be shown. */
export function storyDocument(page: string): string {
  return withMarkupFirst(
    withoutLeakyMarkup(page),
    `<meta http-equiv="Content-Security-Policy" content="${POLICY}">`,
  );
}
