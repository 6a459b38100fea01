/**
 * Inputs that never show the keyboard, such as selectable texts. Its hiding must not take their focus: the selection
 * would go with it.
 */
export const keyboardlessInputs = new WeakSet<object>();
