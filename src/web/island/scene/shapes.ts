/*
 * Makes small coloured geometries and merges them into single meshes. Colour is stored on the
 * vertices, so one material serves every model.
 */
import {
  BoxGeometry,
  CanvasTexture,
  Color,
  CylinderGeometry,
  Float32BufferAttribute,
  IcosahedronGeometry,
  Mesh,
  MeshLambertMaterial,
  Sprite,
  SpriteMaterial,
  SRGBColorSpace,
  type BufferGeometry,
} from 'three';
import { mergeGeometries } from 'three/examples/jsm/utils/BufferGeometryUtils.js';

/** A coloured piece of a model. */
export type Part = BufferGeometry;

/**
 * Shared by all models: disposing of it or changing it for one would affect the rest.
 */
const FLAT = new MeshLambertMaterial({ vertexColors: true, flatShading: true });

function paint(shape: BufferGeometry, color: string): Part {
  // mergeGeometries refuses a mix of indexed and non-indexed shapes. Boxes and cylinders have an
  // index and icosahedra don't, so all are brought to the non-indexed form.
  const part = shape.index ? shape.toNonIndexed() : shape;
  const rgb = new Color(color).toArray();
  const colors = Array.from({ length: part.getAttribute('position').count }, () => rgb).flat();
  return part.setAttribute('color', new Float32BufferAttribute(colors, 3));
}

/** Boxes and drums stand on the origin; a ball is centred on it. */
export const box = (color: string, width: number, height: number, depth: number) =>
  paint(new BoxGeometry(width, height, depth), color).translate(0, height / 2, 0);

/**
 * A top radius of 0 gives a cone, and few sides give a pyramid.
 */
export const drum = (color: string, top: number, bottom: number, height: number, sides = 8) =>
  paint(new CylinderGeometry(top, bottom, height, sides), color).translate(0, height / 2, 0);

export const ball = (color: string, radius: number, detail = 0) =>
  paint(new IcosahedronGeometry(radius, detail), color);

/**
 * Moves the parts in place and returns the same ones, so a part can't be reused elsewhere
 * afterwards.
 */
export const moved = (parts: Part[], x: number, y: number, z: number) =>
  parts.map((part) => part.translate(x, y, z));

/** One mesh, and so one draw call, for all the parts. */
export const model = (parts: Part[]) => new Mesh(mergeGeometries(parts), FLAT);

/**
 * Each call creates a texture and a material, which the caller has to dispose of.
 */
export function iconSprite(icon: HTMLCanvasElement, size: number): Sprite {
  const map = Object.assign(new CanvasTexture(icon), { colorSpace: SRGBColorSpace });
  const sprite = new Sprite(new SpriteMaterial({ map }));
  sprite.scale.setScalar(size);
  return sprite;
}
