import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { FrameInput } from './frameUpdates';

/** A sprite of `sheet`, whose corner is at `left`, `top` of it, centred on `x`, `y`. */
export type PlacedSprite = {
  sheet: ImageSourcePropType;
  left: number;
  top: number;
  x: number;
  y: number;
  scale: number;
  opacity: number;
};

export type SpriteCanvasProps = {
  width: number;
  height: number;
  /** The sides of a sprite and of a sheet at scale 1. */
  spriteSize: number;
  sheetSize: number;
  /** The sheets to keep decoded; sprites of any other are left out. */
  sheets: readonly ImageSourcePropType[];
  sprites: () => readonly PlacedSprite[];
  /** The shared values that `sprites` reads. */
  inputs: readonly FrameInput[];
};

/** Draws many moving sprites at once; null where moving a view for each is cheap. */
export type OptionalSpriteCanvas = ComponentType<SpriteCanvasProps> | null;
