/**
 * Turns successive sign-in states into analytics calls by comparing each with the last one, which
 * the tracker keeps in its closure. Going from one user to another resets before identifying, and
 * signing out only resets. For the same user, a new organisation or role calls setOrg alone, and
 * an unchanged state calls nothing.
 */
type Identity = { userId: string | null; orgId: string | null; role: string | null };

type Operations = {
  identify: (user: { id: string; role?: string; orgId?: string }) => void;
  setOrg: (org: { role?: string; orgId?: string }) => void;
  reset: () => void;
};

/** Keeps analytics told of who is signed in, with one call for each change. */
export function createIdentityTracker({ identify, setOrg, reset }: Operations) {
  let previous: Identity = { userId: null, orgId: null, role: null };
  return {
    update(next: Identity) {
      const org = { role: next.role ?? undefined, orgId: next.orgId ?? undefined };
      if (next.userId !== previous.userId) {
        if (previous.userId) reset();
        if (next.userId) identify({ id: next.userId, ...org });
      } else if (next.userId && (next.orgId !== previous.orgId || next.role !== previous.role)) {
        setOrg(org);
      }
      previous = next;
    },
  };
}
