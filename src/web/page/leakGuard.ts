import { LEAKY_MARKUP, withoutLeakyMarkup } from '../../lib/pages/pageMarkup';

/**
 * Runs before a page's own scripts and closes the ways out that its CSP leaves open. The host has cleaned the
 * page's text; this keeps scripts from adding the same markup later.
 */

type Policy = Record<
  'createHTML' | 'createScript' | 'createScriptURL',
  (text: string, type: string, sink: string) => string | null
>;

declare global {
  interface Window {
    trustedTypes?: { createPolicy(name: string, policy: Policy): unknown };
  }
}

// Taken now: the page may replace any of these.
const { apply } = Reflect;
const { exec } = RegExp.prototype;
const matches = (pattern: RegExp, text: string) => apply(exec, pattern, [text]) !== null;

// An XML entity can spell out markup in character references.
const STILL_LEAKY = new RegExp(`${LEAKY_MARKUP.source}|<!ENTITY`, 'i');
const LEAKY_ELEMENT = /(^|:)(link|i?frame|object|embed|meta)$/i;
const UNFINISHED_TAG = /<[^>]*$/;

for (const name of ['RTCPeerConnection', 'webkitRTCPeerConnection', 'XSLTProcessor']) {
  Reflect.deleteProperty(window, name);
}

// The browser passes every string that is about to become markup through the default policy; null refuses it.
window.trustedTypes?.createPolicy('default', {
  createHTML(html, _, sink) {
    if (matches(/srcdoc/, sink)) return null;
    // A tag could be written in pieces that each look harmless.
    if (matches(/write/, sink) && matches(UNFINISHED_TAG, html)) return null;
    const cleaned = `${withoutLeakyMarkup(html)}`;
    return matches(STILL_LEAKY, cleaned) ? null : cleaned;
  },
  createScript: (script) => script,
  createScriptURL: (url) => url,
});

/** Has a method make an inert element in place of a leaky one, so that an honest script carries on. */
function guardFactory(owner: object, method: string, nameAt: number) {
  const create = Reflect.get(owner, method) as (...values: unknown[]) => unknown;
  Reflect.set(owner, method, function (this: unknown, ...values: unknown[]) {
    if (values.length > nameAt && values[nameAt] !== null) {
      const name = `${values[nameAt]}`;
      values[nameAt] = matches(LEAKY_ELEMENT, name) ? 'template' : name;
    }
    return apply(create, this, values);
  });
}

guardFactory(Document.prototype, 'createElement', 0);
guardFactory(Document.prototype, 'createElementNS', 1);
guardFactory(DOMImplementation.prototype, 'createDocument', 1);
