import { useCallback, useState } from 'react';

/** What a browser's frame loads first. */
export type FrameStart = { src: string } | { srcDoc: string };

/** One web view or browser frame with a page in it. */
export type DocumentFrame = {
  id: number;
  life: number;
  page: string;
  start: FrameStart | undefined;
  isShown: boolean;
};

/** What a page has painted reaches the screen by then, even while many others are being drawn. */
const SCREEN_MS = 1000;

/** At 0 the system would not paint a page at all. */
export const ALMOST_NONE = 0.01;

/** The frames of a document, oldest first: a new page lies over the old one until it has painted, or it would flash. */
export function useDocumentFrames(life: number, page: string, start?: FrameStart) {
  const [frames, setFrames] = useState<DocumentFrame[]>([
    { id: 0, life, page, start, isShown: true },
  ]);
  const newest = frames.at(-1);
  if (newest?.life !== life || newest.page !== page || newest.start !== start) {
    const shown = frames.filter((frame) => frame.isShown && frame.life === life);
    const id = (newest?.id ?? 0) + 1;
    setFrames([...shown, { id, life, page, start, isShown: shown.length === 0 }]);
  }

  const onPainted = useCallback(() => {
    setFrames(showNewest);
    setTimeout(setFrames, SCREEN_MS, dropCovered);
  }, []);
  return { frames, newestId: newest?.id, onPainted };
}

const showNewest = (frames: DocumentFrame[]) =>
  frames.map((frame, place) => (place === frames.length - 1 ? { ...frame, isShown: true } : frame));

/** A page that came meanwhile has yet to paint, so the one under it stays. */
function dropCovered(frames: DocumentFrame[]) {
  const top = frames.findLastIndex(({ isShown }) => isShown);
  return top > 0 ? frames.slice(top) : frames;
}
