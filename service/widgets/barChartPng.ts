/*
 * Draws a bar chart pixel by pixel and packs it into a PNG without an image library. `drawBars`
 * fills a buffer of RGB rows, compresses it and has `chunk` frame each part of the file.
 */
import { crc32, deflateSync } from 'node:zlib';

type Colour = [number, number, number];

const BACKGROUND: Colour = [0x12, 0x1a, 0x5a];
const BAR: Colour = [0x78, 0x99, 0xff];

/** A PNG with one bar for each value. */
export function drawBars(values: number[], width: number, height: number): Buffer {
  // At least 1, so that an empty or all-zero list does not lead to a division by zero.
  const highest = Math.max(1, ...values);
  const margin = Math.round(height / 8);
  const step = (width - 2 * margin) / Math.max(1, values.length);
  const rows = Buffer.alloc(height * (1 + width * 3));
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const position = (x - margin) / step;
      // In the side margins the index is out of range, which gives 0 and so the background.
      const value = values[Math.floor(position)] ?? 0;
      const top = height - margin - ((height - 2 * margin) * value) / highest;
      const inBar = position % 1 < 0.7 && y >= top && y < height - margin;
      // Each row begins with a byte that names its filter: 0, none.
      rows.set(inBar && value > 0 ? BAR : BACKGROUND, y * (1 + width * 3) + 1 + x * 3);
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // 8 bits per channel, colour type 2 (RGB); the remaining zeros mean standard compression and
  // filtering, no interlacing.
  header.set([8, 2], 8);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(type: string, data: Buffer): Buffer {
  const content = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(4);
  frame.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  // The checksum covers the type and the data, while the length counts the data alone.
  check.writeUInt32BE(crc32(content));
  return Buffer.concat([frame, content, check]);
}
