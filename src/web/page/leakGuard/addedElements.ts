import { apply } from './builtIns';

/**
 * Removes what is leaky from the page, whatever added it: a frame before it runs anything, and speculation rules, by
 * which the browser fetches any address unasked, before it follows them.
 */

const Observer = MutationObserver;
const { observe } = Observer.prototype;
const { attachShadow, matches, remove } = Element.prototype;
const targetOf = Object.getOwnPropertyDescriptor(MutationRecord.prototype, 'target')
  ?.get as () => Node;

const LEAKY = ['script[type*="speculationrules" i],iframe,frame,object,embed'];
const ADDED_NODES = { __proto__: null, childList: true, subtree: true };
const CHANGED_TYPES = { __proto__: null, attributeFilter: ['type'], subtree: true };

function watch(root: Node, { querySelector }: ParentNode) {
  const added = new Observer(() => {
    for (let element; (element = apply(querySelector, root, LEAKY));) apply(remove, element, []);
  });
  apply(observe, added, [root, ADDED_NODES]);

  // Rules stay in force when their script gets another type.
  const changed = new Observer((records) => {
    for (let place = 0; place < records.length; place += 1) {
      const element = apply(targetOf, records[place], []);
      if (apply(matches, element, ['script'])) apply(remove, element, []);
    }
  });
  apply(observe, changed, [root, CHANGED_TYPES]);
}

watch(document, Document.prototype);
const fragment = { querySelector: DocumentFragment.prototype.querySelector } as ParentNode;
Element.prototype.attachShadow = function ({ mode, delegatesFocus, slotAssignment }) {
  // Not clonable: nobody would watch the copy.
  const options = { __proto__: null, mode, delegatesFocus, slotAssignment };
  const root = apply(attachShadow, this, [options]);
  watch(root, fragment);
  return root;
};
