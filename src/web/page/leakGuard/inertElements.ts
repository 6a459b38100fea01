import { apply, matches } from './builtIns';

/** Keeps scripts from creating the elements that the host removes from a page's text. */

const LEAKY_ELEMENT = /(^|:)(link|i?frame|object|embed)$/i;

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
  const inert = base === undefined ? undefined : inertName(base);
  // Without a prototype, to which the page could have added a name.
  apply(define, this, [name, element, { __proto__: null, extends: inert }]);
};
