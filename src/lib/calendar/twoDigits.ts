/**
 * Pads a number below ten with a leading zero: 4 becomes "04", while 12 stays as it is.
 */
export const twoDigits = (part: number) => String(part).padStart(2, '0');
