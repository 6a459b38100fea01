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

const LEAKY = 'script[type*="speculationrules" i],iframe,frame,object,embed,link';
const ADDED_NODES = { __proto__: null, childList: true, subtree: true };
const CHANGED_TYPES = { __proto__: null, attributeFilter: ['type'], subtree: true };

type Find = ParentNode['querySelector'];
const { querySelector: findInDocument } = Document.prototype;
const { querySelector: findInFragment } = DocumentFragment.prototype;

function clean(root: Node, find: Find) {
  for (let element; (element = apply(find, root, [LEAKY]));) apply(remove, element, []);
}

function watch(root: Node, find: Find) {
  const added = new Observer(() => clean(root, find));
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

watch(document, findInDocument);
Element.prototype.attachShadow = function ({ mode, delegatesFocus, slotAssignment }) {
  // Not clonable: nobody would watch the copy.
  const options = { __proto__: null, mode, delegatesFocus, slotAssignment };
  const root = apply(attachShadow, this, [options]);
  watch(root, findInFragment);
  return root;
};

// Nothing is removed from what people paste in a template.
const templateContent = Object.getOwnPropertyDescriptor(HTMLTemplateElement.prototype, 'content');
Object.defineProperty(HTMLTemplateElement.prototype, 'content', {
  ...templateContent,
  get() {
    const content = apply(templateContent?.get as () => DocumentFragment, this, []);
    clean(content, findInFragment);
    return content;
  },
});
