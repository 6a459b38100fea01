import {
  Mesh,
  MeshBasicMaterial,
  MeshStandardMaterial,
  type BufferGeometry,
  type Material,
  type Object3D,
} from 'three';

export const paint = (color: string, roughness = 0.5) =>
  new MeshStandardMaterial({ color, roughness });

/** A surface that shines by itself. */
export const glow = (color: string, opacity = 1) =>
  new MeshBasicMaterial({ color, opacity, transparent: opacity < 1 });

export function addMesh<Surface extends Material>(
  parent: Object3D,
  shape: BufferGeometry,
  surface: Surface,
  [x = 0, y = 0, z = 0]: number[] = [],
) {
  const mesh = new Mesh(shape, surface);
  mesh.position.set(x, y, z);
  parent.add(mesh);
  return mesh;
}

/** A fixed number from 0 to 1 for each pair of inputs, so that the scenery is the same on every start. */
export function scatter(index: number, salt: number): number {
  const wave = Math.sin(index * 127.1 + salt * 311.7) * 43758.5453;
  return wave - Math.floor(wave);
}
