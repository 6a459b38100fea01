/** Makes the client's faces known under the names of the `fonts` tokens. */
export type ProvideAppFonts = () => void;
