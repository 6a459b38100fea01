const POINTS = 2800;

const VERTEX = `
attribute vec3 pos;
uniform float T;
uniform float S;
varying float v;

float noise(vec3 w) {
  return sin(2.1 * w.x + 0.7 * T) * sin(2.4 * w.y - 0.5 * T) * sin(2.0 * w.z + 0.6 * T);
}

void main() {
  float ripple = sin(3.0 * pos.x + 5.0 * pos.y + 4.0 * pos.z + 1.2 * T);
  vec3 q = pos * (1.0 + 0.16 * noise(1.7 * pos) + 0.07 * ripple);
  float c = cos(0.18 * T);
  float s = sin(0.18 * T);
  float near = -s * q.x + c * q.z;
  v = 0.5 + 0.5 * noise(2.6 * pos);
  gl_Position = vec4(0.8 * (c * q.x + s * q.z), 0.8 * q.y, 0.0, 1.0);
  gl_PointSize = (1.4 + 1.8 * v) * S * (0.6 + 0.2 * (near + 1.0));
}`;

const FRAGMENT = `
precision mediump float;
varying float v;

void main() {
  float cover = 1.0 - smoothstep(0.15, 0.5, distance(gl_PointCoord, vec2(0.5)));
  vec3 turquoise = vec3(0.10, 0.63, 0.72);
  vec3 ultramarine = vec3(0.18, 0.27, 0.94);
  vec3 violet = vec3(0.48, 0.33, 0.95);
  vec3 color = v < 0.5 ? mix(turquoise, ultramarine, 2.0 * v) : mix(ultramarine, violet, 2.0 * v - 1.0);
  gl_FragColor = vec4(color, 0.9 * cover);
}`;

/** WebGL presents frames by itself; expo-gl needs `endFrameEXP`. */
export type OrbSurface = WebGLRenderingContext & { endFrameEXP?: () => void };

/** Draws the orb at a time in seconds, its points enlarged by the scale. */
export type DrawOrb = (seconds: number, pointScale: number) => void;

/** Uploads the points once; each frame then costs two uniforms and one draw call. */
export function prepareOrb(gl: OrbSurface): DrawOrb {
  const program = gl.createProgram();
  for (const [kind, source] of [
    [gl.VERTEX_SHADER, VERTEX],
    [gl.FRAGMENT_SHADER, FRAGMENT],
  ] as const) {
    const shader = gl.createShader(kind);
    if (!shader) continue;
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  gl.useProgram(program);

  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ARRAY_BUFFER, spherePoints(), gl.STATIC_DRAW);
  const position = gl.getAttribLocation(program, 'pos');
  gl.enableVertexAttribArray(position);
  gl.vertexAttribPointer(position, 3, gl.FLOAT, false, 0, 0);

  gl.enable(gl.BLEND);
  gl.blendFunc(gl.SRC_ALPHA, gl.ONE_MINUS_SRC_ALPHA);
  // The screen's background colour, so that the square surface is invisible.
  gl.clearColor(0.957, 0.961, 0.98, 1);

  const time = gl.getUniformLocation(program, 'T');
  const scale = gl.getUniformLocation(program, 'S');
  return (seconds, pointScale) => {
    gl.clear(gl.COLOR_BUFFER_BIT);
    gl.uniform1f(time, seconds);
    gl.uniform1f(scale, pointScale);
    gl.drawArrays(gl.POINTS, 0, POINTS);
    gl.flush();
    gl.endFrameEXP?.();
  };
}

/** Points spread evenly over a ball, each a golden angle further round than the one above it. */
function spherePoints(): Float32Array {
  const goldenAngle = Math.PI * (3 - Math.sqrt(5));
  const points = new Float32Array(3 * POINTS);
  for (let index = 0; index < POINTS; index++) {
    const y = 1 - (2 * index) / (POINTS - 1);
    const ring = Math.sqrt(1 - y * y);
    const angle = index * goldenAngle;
    points.set([ring * Math.cos(angle), y, ring * Math.sin(angle)], 3 * index);
  }
  return points;
}
