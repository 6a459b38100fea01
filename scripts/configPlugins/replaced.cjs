/** The text with `part` replaced; throws when an update has changed the file so that nothing matches any more. */
module.exports = function replaced(text, part, by) {
  const changed = text.replace(part, by);
  if (changed === text) throw new Error(`The Android project has no ${part}`);
  return changed;
};
