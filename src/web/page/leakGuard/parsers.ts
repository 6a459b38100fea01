import { apply } from './builtIns';

/** Takes away what parses a text without asking the default policy. */

const UNASKED: [object, string][] = [
  [window, 'XSLTProcessor'],
  // Its style sheet may turn the whole page into another one.
  [Document.prototype, 'createProcessingInstruction'],
  [Element.prototype, 'setHTML'],
  [ShadowRoot.prototype, 'setHTML'],
  [Document, 'parseHTML'],
  [XMLHttpRequest.prototype, 'responseXML'],
];
for (const [owner, name] of UNASKED) Reflect.deleteProperty(owner, name);

const { prototype } = XMLHttpRequest;
const responseType = Object.getOwnPropertyDescriptor(prototype, 'responseType');
Object.defineProperty(prototype, 'responseType', {
  ...responseType,
  set(value: unknown) {
    const type = `${value}`;
    if (type !== 'document') apply(responseType?.set as () => void, this, [type]);
  },
});
