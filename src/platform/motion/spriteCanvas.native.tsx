import type { OptionalSpriteCanvas } from './spriteCanvas.types';

/** Android moves a view on the UI thread, without drawing its content again. */
export const SpriteCanvas: OptionalSpriteCanvas = null;
