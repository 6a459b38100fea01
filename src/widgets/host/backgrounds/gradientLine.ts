/** The line along which CSS would draw a gradient of this angle, so that a native one looks the same. */
export function cssLinearGradientLine(width: number, height: number, angle: number) {
  const radians = (angle * Math.PI) / 180;
  const right = Math.sin(radians);
  const down = -Math.cos(radians);
  const half = (Math.abs(width * right) + Math.abs(height * down)) / 2;
  return {
    x1: width / 2 - right * half,
    y1: height / 2 - down * half,
    x2: width / 2 + right * half,
    y2: height / 2 + down * half,
  };
}
