import { withoutLeakyMarkup } from '@/lib/pages/pageMarkup';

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

const DOCTYPE = /^\s*<!doctype[^>]*>/i;

/**
 * A downloaded story page as it may be shown. The policy, and the host's scripts with it, come before even the page's
 * `html` tag: a ">" inside one of its quoted attributes could pass for its end, and the attribute swallow them.
 */
export function storyDocument(page: string): string {
  const html = withoutLeakyMarkup(page);
  const place = DOCTYPE.exec(html)?.[0].length ?? 0;
  const policy = `<meta http-equiv="Content-Security-Policy" content="${POLICY}">`;
  return html.slice(0, place) + policy + html.slice(place);
}
