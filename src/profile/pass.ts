// The service has no operations for the personal pass: nobody has one, so it never opens by itself.

export function usePass(_orgId: string | null, _enabled: boolean): null {
  return null;
}

export function refreshPass(_orgId: string): Promise<null> {
  return Promise.resolve(null);
}
