/** Call when a drag starts, so that releasing it doesn't count as a press. */
export type DropClickAfterDrag = () => void;
