/** Registers the fonts under the names of the `fonts` tokens. */
export type ProvideAppFonts = () => void;

/** Resolves once every font can be drawn; rejects when one can't be loaded. */
export type LoadAppFonts = () => Promise<void>;
