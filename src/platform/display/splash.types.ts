/** The splash screen. */
export type Splash = { keep(): void; hide(): void };
