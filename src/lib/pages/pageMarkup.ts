/**
 * A key of speculation rules, by which the browser fetches any address unasked; JSON may spell its letters as escapes.
 * Removing their script later is no way to stop them: the browser may have followed them by then. No key is longer than
 * 30 letters; without that limit, a long text in escapes would hold up the client.
 */
export const RULES_KEY = /(?:pre(?:fetch|render)|\\u00[5-7][\da-f])(?=[\w\\]{0,30}"\s*:)/i;

/**
 * Markup that gets past a page's CSP. A `link` makes the browser connect to a host, whose name can carry data, before
 * the policy is asked; so does a refresh. Every kind of frame, even an empty one, has a window with its own WebRTC. No
 * script can look into a closed shadow root that comes from markup. A name's prefix may hold signs that `\s` takes for
 * spaces and XML for letters.
 */
export const LEAKY_MARKUP =
  /(<(?:[^ <>/:]+:)?(?:link|i?frame|object|embed)(?=[\s/>]))|http-equiv(?!="Content-Security-Policy")|shadowrootmode/gi;

/**
 * The same text with such markup made inert. `meta` stands in for a tag: it is void, and allowed in the head. An
 * attribute gets an invisible sign, which makes it another one and leaves a text that only names it as it was.
 */
export function withoutLeakyMarkup(html: string): string {
  return html.replace(LEAKY_MARKUP, (found, tag?: string) =>
    tag ? '<meta' : `${found[0]}\u2060${found.slice(1)}`,
  );
}

const RULES_KEYS = new RegExp(RULES_KEY.source, 'gi');

/**
 * A page that was made elsewhere, as it may be shown. An SVG's script may spell rules in more ways, so no SVG may hold one:
 * `head` ends every open SVG, and HTML ignores it elsewhere. The first may only end an open tag.
 */
export const cleanPage = (html: string): string =>
  withoutLeakyMarkup(html)
    .replace(RULES_KEYS, 'blocked')
    .replace(/<script/gi, '<head><head>$&');
