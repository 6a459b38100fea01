/**
 * Whether the clipboard may be read although nobody pressed anything. A browser would ask the person first,
 * out of the blue, unless they have allowed it before.
 */
export type MayReadClipboard = () => Promise<boolean>;
