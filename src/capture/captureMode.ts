const CAPTURE_MODES = ['glass-lab', 'reorder-lab', 'ai-chat', 'full', 'site-showcase'] as const;

export type CaptureMode = (typeof CAPTURE_MODES)[number] | 'app';

/** Anything but the exact name of a capture app means the ordinary client. */
export function selectCaptureMode(value: unknown): CaptureMode {
  return CAPTURE_MODES.find((mode) => mode === value) ?? 'app';
}
