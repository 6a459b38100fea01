import { white } from '../../kit/phone';

export const MUTED = white(0.62);
export const PANEL = white(0.075);

/** `s` is the time since the slide began, in ms. */
export type SlideProps = { s: number };
