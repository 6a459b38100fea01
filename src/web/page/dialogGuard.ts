/**
 * In a web view a page could ask for a password in a system dialog, which looks like the app's own. It gets the
 * answers that a browser gives to a sandboxed frame, which may show none.
 */
Object.assign(window, { alert() {}, confirm: () => false, prompt: () => null });
