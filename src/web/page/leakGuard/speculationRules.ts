import { apply, matches } from './builtIns';

/** Speculation rules make the browser fetch any address, and no policy applies to that. */

const { parse } = JSON;

/** Whether the text of a script that is being added may be a set of rules; its element isn't known. */
export function isSpeculation(script: string): boolean {
  if (!matches(/^\s*\{/, script)) return false;
  try {
    for (const name in parse(script)) if (matches(/^pre(fetch|render)/, name)) return true;
  } catch {
    // An ordinary script that begins with a block.
  }
  return false;
}

const Observer = MutationObserver;
const { observe } = Observer.prototype;
const { remove } = Element.prototype;
const { attachShadow } = Element.prototype;
const RULES = ['script[type*="speculationrules" i]'];
const ADDED_NODES = { __proto__: null, childList: true, subtree: true };

/** Removes the rules that markup brought, before the browser gets to follow them. */
function removeRules(root: Node, { querySelector }: ParentNode) {
  const observer = new Observer(() => {
    for (let rules; (rules = apply(querySelector, root, RULES));) apply(remove, rules, []);
  });
  apply(observe, observer, [root, ADDED_NODES]);
}

removeRules(document, Document.prototype);
const fragment = { querySelector: DocumentFragment.prototype.querySelector } as ParentNode;
Element.prototype.attachShadow = function (options) {
  const root = apply(attachShadow, this, [options]);
  removeRules(root, fragment);
  return root;
};
