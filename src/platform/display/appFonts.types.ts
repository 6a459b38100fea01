/** Registers the fonts under the names of the `fonts` tokens. */
export type ProvideAppFonts = () => void;
