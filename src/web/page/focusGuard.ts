/** A page may move the focus only while somebody is using it; otherwise it would get what they type elsewhere. */

const { apply } = Reflect;
const { hasFocus } = Document.prototype;

function onlyWhileFocused(owner: object, method: string) {
  const original = Reflect.get(owner, method) as (...values: unknown[]) => unknown;
  Reflect.set(owner, method, function (this: unknown, ...values: unknown[]) {
    return apply(hasFocus, document, []) ? apply(original, this, values) : undefined;
  });
}

onlyWhileFocused(window, 'focus');
onlyWhileFocused(HTMLElement.prototype, 'focus');
onlyWhileFocused(SVGElement.prototype, 'focus');
onlyWhileFocused(HTMLInputElement.prototype, 'select');
onlyWhileFocused(HTMLTextAreaElement.prototype, 'select');
