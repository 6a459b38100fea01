import { toQR } from 'toqr';

/** The modules of a QR code, row by row: true for a dark one. The code is square. */
export function qrMatrix(text: string): boolean[] {
  return Array.from(toQR(text), (module) => module !== 0);
}
