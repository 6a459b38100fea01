// Called by the tests: a page has no way to press these buttons.
globalThis.press = (name) => chrome.tabs[name]();

/** Has the browser load the current tab from what it has stored of it, as after a restart. */
globalThis.restore = async (way) => {
  const [{ id }] = await chrome.tabs.query({ active: true });
  if (way === 'duplicate') return void (await chrome.tabs.duplicate(id));
  // The one in front is never discarded.
  await chrome.tabs.create({});
  const discarded = await chrome.tabs.discard(id);
  await chrome.tabs.update(discarded.id, { active: true });
};
