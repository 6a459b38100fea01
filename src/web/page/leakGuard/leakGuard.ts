import { LEAKY_MARKUP, RULES_KEY, withoutLeakyMarkup } from '../../../lib/pages/pageMarkup';
import './addedElements';
import './blobAddresses';
import { matches } from './builtIns';
import './inertElements';
import './parsers';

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

const REMOVED = [
  'RTCPeerConnection',
  'webkitRTCPeerConnection',
  // A phone's web view lets every page use the microphone once the app may.
  'SpeechRecognition',
  'webkitSpeechRecognition',
  // The policy blocks workers, and a library that finds none does their work in the page.
  'Worker',
  'SharedWorker',
];
for (const name of REMOVED) Reflect.deleteProperty(window, name);

// An XML entity can spell out markup in character references, and a style sheet can make a new page.
const STILL_LEAKY = new RegExp(
  `${LEAKY_MARKUP.source}|${RULES_KEY.source}|<!ENTITY|<\\?xml-stylesheet`,
  'i',
);

/** A written script could come in pieces, or in an SVG. A style sheet of no known type keeps its text out of sight. */
const withoutScripts = (html: string) => html.replace(/<(\/?)script/gi, '<$1style type=none');

const SPLIT_NAME = /[<a-z-]$/i;

/**
 * The text that a `javascript:` address results in replaces the page, in a new window. Some browsers parse the result
 * as an address again, which drops the line break and decodes the other one.
 */
const NO_RESULT = '//%0A;void 0//\n;void 0';

// The browser passes every string that is about to become markup or a script through the default policy; null refuses it.
window.trustedTypes?.createPolicy('default', {
  createHTML(html, _, sink) {
    if (matches(/srcdoc/, sink)) return null;
    const isWritten = matches(/write/, sink);
    const cleaned = `${withoutLeakyMarkup(isWritten ? withoutScripts(html) : html)}`;
    // The page may have replaced what cleans a text.
    if (matches(STILL_LEAKY, cleaned) || (isWritten && matches(/<script/i, cleaned))) return null;
    // A name could be written in pieces that each look harmless. This ends its tag, and is an empty comment elsewhere.
    return isWritten && matches(SPLIT_NAME, cleaned) ? `${cleaned}<!---->` : cleaned;
  },
  createScript(script, _, sink) {
    // Only JSON can hold rules.
    if (matches(/^\s*{/, script) && matches(RULES_KEY, script)) return null;
    return sink === 'Location href' ? script + NO_RESULT : script;
  },
  createScriptURL: (url) => url,
});
// It would hand the policy to the page, to be called with a sink of its choice.
Reflect.deleteProperty(window, 'trustedTypes');
