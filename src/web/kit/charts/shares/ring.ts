export type Point = { x: number; y: number };

/** The point of a circle at this angle; angles grow clockwise from the right. */
export function polar(x: number, y: number, radius: number, angle: number): Point {
  return { x: x + radius * Math.cos(angle), y: y + radius * Math.sin(angle) };
}

/** A segment of a ring, from one angle clockwise to the other. */
export function donutPath(
  x: number,
  y: number,
  outer: number,
  inner: number,
  start: number,
  to: number,
): string {
  // An arc that ends where it starts is none at all: a whole turn stops just short of it.
  const end = Math.min(to, start + 1.99999 * Math.PI);
  const large = end - start > Math.PI ? 1 : 0;
  const at = (radius: number, angle: number) => {
    const point = polar(x, y, radius, angle);
    return `${point.x} ${point.y}`;
  };
  return [
    `M${at(outer, start)}`,
    `A${outer} ${outer} 0 ${large} 1 ${at(outer, end)}`,
    `L${at(inner, end)}`,
    `A${inner} ${inner} 0 ${large} 0 ${at(inner, start)}`,
    'Z',
  ].join(' ');
}
