/** From now on Space presses what isn't a plain button, and Enter opens links without an address. Android does both. */
export type InstallKeyClicks = () => void;
