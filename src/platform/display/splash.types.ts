/** The picture that stands until there is something to see. */
export type Splash = { keep(): void; hide(): void };
