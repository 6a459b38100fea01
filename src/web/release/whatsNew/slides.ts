/*
 * Lists the slides of the tour in the order they are shown, each with its scene and its
 * background. The position matters beyond the order: it also picks the caption's texts and seeds
 * the symbols, so moving an entry means moving its texts too.
 */
import type { Scene } from './sceneRunner';
import { agentScene } from './scenes/agent';
import { memoryScene } from './scenes/memory';
import { storyScene } from './scenes/story';
import { tasksScene } from './scenes/tasks';
import type { SymbolKind } from './symbols';

type Slide = {
  scene: Scene;
  /**
   * The start and end colours of the backdrop's gradient.
   */
  gradient: [string, string];
  /** A kind that is repeated appears more often. */
  symbols: SymbolKind[];
};

export const SLIDES: Slide[] = [
  {
    scene: agentScene,
    gradient: ['#5670FF', '#2E45ED'],
    symbols: ['bubble', 'pulse', 'bubble', 'pulse', 'bubble', 'dot'],
  },
  {
    scene: tasksScene,
    gradient: ['#A16BFF', '#7447E7'],
    symbols: ['bell', 'clock', 'bell', 'clock', 'spark', 'dot'],
  },
  {
    scene: storyScene,
    gradient: ['#FF7A6E', '#E94C59'],
    symbols: ['equaliser', 'note', 'play', 'equaliser', 'note', 'dot'],
  },
  {
    scene: memoryScene,
    gradient: ['#38C9BA', '#15968C'],
    symbols: ['check', 'bookmark', 'check', 'bookmark', 'spark', 'dot'],
  },
];
