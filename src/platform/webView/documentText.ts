/** The tags that begin a page, as far as it has them. */
const BEGINNING = /^(?:\s*<!doctype[^>]*>)?(?:\s*<html\b[^>]*>)?(?:\s*<head\b[^>]*>)?/i;

/** A call to another browser is the one way out that no policy of a page closes. */
const NO_CALLS = 'delete window.RTCPeerConnection;delete window.webkitRTCPeerConnection';

/** The page as it is shown: with scripts that run before any of its own. */
export function withFirstScripts(html: string, ...scripts: (string | undefined)[]): string {
  const elements = [NO_CALLS, ...scripts]
    .filter((script) => script !== undefined)
    // "</script" inside a text of the script would end the element early.
    .map((script) => `\n<script>${script.replaceAll('</script', '<\\/script')}</script>`);
  const place = BEGINNING.exec(html)?.[0].length ?? 0;
  return html.slice(0, place) + elements.join('') + html.slice(place);
}
