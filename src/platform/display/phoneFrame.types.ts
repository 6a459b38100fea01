/**
 * Puts the app into a phone-sized iframe in a wide window. True when it did, and the outer page must start nothing.
 */
export type MountPhoneFrame = () => boolean;
