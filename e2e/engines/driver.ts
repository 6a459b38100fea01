import type { ChildProcess } from 'node:child_process';

/** What an owner's day needs of a browser. */
export type Driver = {
  open: (url: string) => Promise<void>;
  /** Evaluates an expression, or what it promises, in the page and then in each frame that the page embeds. */
  evaluate: (expression: string) => Promise<unknown[]>;
  click: (x: number, y: number) => Promise<void>;
  type: (text: string) => Promise<void>;
  /** Presses the browser's own back button. */
  goBack: () => Promise<unknown>;
  /** A PNG in Base64. */
  screenshot: () => Promise<string>;
  close: () => Promise<void>;
};

/**
 * The actions of a click, as WebDriver and WebDriver BiDi both take them. With a mouse, because on a busy machine a tap
 * may last so long that Firefox takes it for a long press.
 */
export const clickAt = (x: number, y: number) => [
  {
    type: 'pointer',
    id: 'mouse',
    actions: [
      { type: 'pointerMove', x: Math.round(x), y: Math.round(y) },
      { type: 'pointerDown', button: 0 },
      { type: 'pointerUp', button: 0 },
    ],
  },
];

/** The actions of writing a text, where "\n" stands for the Enter key. */
export const keysOf = (text: string) => [
  {
    type: 'key',
    id: 'keyboard',
    actions: [...text.replaceAll('\n', '\uE006')].flatMap((value) => [
      { type: 'keyDown', value },
      { type: 'keyUp', value },
    ]),
  },
];

/** A browser that failed to start, or no longer answers, would otherwise go on for ever. */
export const endWithTests = (program: ChildProcess) =>
  void process.once('exit', () => program.kill());
