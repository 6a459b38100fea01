import { apply } from './builtIns';

/** Removes what is leaky from the page, whatever added it: a frame before it runs anything. */

const Observer = MutationObserver;
const { observe } = Observer.prototype;
const { attachShadow, remove } = Element.prototype;

const LEAKY = 'iframe,frame,object,embed,link';
const ADDED_NODES = { __proto__: null, childList: true, subtree: true };

type Find = ParentNode['querySelector'];
const { querySelector: findInDocument } = Document.prototype;
const { querySelector: findInFragment } = DocumentFragment.prototype;

function clean(root: Node, find: Find) {
  for (let element; (element = apply(find, root, [LEAKY]));) apply(remove, element, []);
}

function watch(root: Node, find: Find) {
  apply(observe, new Observer(() => clean(root, find)), [root, ADDED_NODES]);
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
