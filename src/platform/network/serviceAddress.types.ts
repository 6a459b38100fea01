/** Resolves the build's API base URL; empty for the offline demo. */
export type ResolveServiceAddress = (setting: string) => string;
