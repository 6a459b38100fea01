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

/**
 * The text that a `javascript:` address results in replaces the page, in a new window. Some browsers parse the result
 * as an address again, which drops the line break and decodes the other one.
 */
const NO_RESULT = '//%0A;void 0//\n;void 0';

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
  createScript: (script, _, sink) => (sink === 'Location href' ? script + NO_RESULT : script),
  createScriptURL: (url) => url,
});

/** An inert element stands in for a leaky one, so that an honest script carries on. */
function inertName(value: unknown): string {
  const name = `${value}`;
  return matches(LEAKY_ELEMENT, name) ? 'template' : name;
}

function guardFactory(owner: object, method: string, nameAt: number) {
  const create = Reflect.get(owner, method) as (...values: unknown[]) => unknown;
  Reflect.set(owner, method, function (this: unknown, ...values: unknown[]) {
    if (values.length > nameAt && values[nameAt] !== null) {
      values[nameAt] = inertName(values[nameAt]);
    }
    return apply(create, this, values);
  });
}

guardFactory(Document.prototype, 'createElement', 0);
guardFactory(Document.prototype, 'createElementNS', 1);
guardFactory(DOMImplementation.prototype, 'createDocument', 1);

const { define } = CustomElementRegistry.prototype;
CustomElementRegistry.prototype.define = function (name, element, options) {
  // Read once: a getter could give another name the second time.
  const base = options?.extends;
  apply(define, this, [name, element, base === undefined ? {} : { extends: inertName(base) }]);
};
