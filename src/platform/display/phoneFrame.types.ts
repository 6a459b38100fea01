/** Puts the client into a frame of a phone's size where the window is wider; true when it did and nothing else is to start. */
export type StandInPhoneFrame = () => boolean;
