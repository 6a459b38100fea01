/** To be called as a drag begins: what is dragged mustn't take the end of it for a press. */
export type DropClickAfterDrag = () => void;
