import { isRecord } from '@/lib/isRecord';
import {
  COMMENT_TARGET_KINDS,
  type FramePoint,
  type TargetKind,
} from '@/lib/pages/commentProtocol';

/** A place in a widget's page, and what the page shows there. */
export type Point = { fx: number; py: number; kind: TargetKind; label: string; frame?: FramePoint };

const isFiniteNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value);

export const numberOr = (value: unknown, fallback = 0) =>
  isFiniteNumber(value) ? value : fallback;

export const fraction = (value: number) => Math.min(1, Math.max(0, value));

/** A page runs a widget's own scripts, so nothing in its message is trusted. */
export function readPointResult(message: Record<string, unknown>, fallbackPy = 0): Point {
  const { kind, label, frame } = isRecord(message.ctx)
    ? message.ctx
    : ({} as Record<string, unknown>);
  const inFrame = isRecord(frame) &&
    isFiniteNumber(frame.fx) &&
    isFiniteNumber(frame.fy) && { fx: fraction(frame.fx), fy: fraction(frame.fy) };
  return {
    fx: fraction(numberOr(message.fx)),
    py: Math.max(0, numberOr(message.py, fallbackPy)),
    kind: COMMENT_TARGET_KINDS.find((known) => known === kind) ?? 'widget',
    label: typeof label === 'string' ? label : '',
    ...(inFrame && { frame: inFrame }),
  };
}
