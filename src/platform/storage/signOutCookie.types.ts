/** The last place to record a sign-out that both stores have refused. A phone has no such place. */
export type SignOutCookie = { isSet(): boolean; set(on: boolean): void };
