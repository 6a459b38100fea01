import { PIN_LABEL_MAX, PIN_RING, PIN_SIZE } from '@/lib/pages/commentProtocol';

/** The side of a pin with its ring. */
export const PIN_BOX = PIN_SIZE + 2 * PIN_RING;

/** A pin's position on a card: its bottom left corner is its tip, kept inside the card. */
export function placePin({ fx, py }: { fx: number; py: number }, width: number) {
  const left = Math.max(2, Math.min(fx * width, width - PIN_BOX - 2));
  const top = Math.max(py, PIN_BOX + 4) - PIN_BOX;
  const labelSide: 'left' | 'right' = left + PIN_BOX + PIN_LABEL_MAX + 8 > width ? 'left' : 'right';
  return { left, top, labelSide };
}

export const BUBBLE_WIDTH = 296;
const GAP = 12;
const MARGIN = 6;

type Room = {
  width: number;
  height: number;
  /** By the keyboard or the safe area. */ covered: number;
};

/** The bubble's place under its pin, and how far both must rise to clear the keyboard. */
export function placeBubble(anchor: { x: number; y: number }, bubbleHeight: number, room: Room) {
  const top = anchor.y + GAP;
  return {
    left: Math.max(MARGIN, Math.min(anchor.x - 16, room.width - BUBBLE_WIDTH - MARGIN)),
    top,
    shift: Math.min(0, room.height - room.covered - GAP - (top + bubbleHeight)),
  };
}
