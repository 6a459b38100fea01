// Called by the tests: a page has no way to press these buttons.
globalThis.press = (name) => chrome.tabs[name]();
