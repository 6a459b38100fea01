/** The service base URL that the build names; empty for the offline demo. */
export type ResolveServiceAddress = (setting: string) => string;
