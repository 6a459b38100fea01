/** Survives logout: it only ever counts up, and says nothing about a user. */
let revision = 0;

/** Call after changing a binding: screens that list bindings reload when they regain focus. */
export function markConnectionsChanged() {
  revision += 1;
}

export function getConnectionsRevision(): number {
  return revision;
}
