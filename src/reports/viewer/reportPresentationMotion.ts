import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import {
  ReduceMotion,
  useSharedValue,
  withSpring,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { clamp } from '@/lib/clamp';

/** The transition between a viewer and the deck editor, which either of them may start or finish. */
export type EditorTransition = {
  /** 0: the viewer is in front; 1: the editor. */
  progress: SharedValue<number>;
  /** Where `progress` is heading. */
  destination: SharedValue<number>;
  /** The height of the editor's slide card, which the viewer's slide shrinks into. */
  previewHeight: SharedValue<number>;
};

export type PresentationMotion = EditorTransition & {
  activeIndex: number;
  /** Makes the viewer show a slide. */
  onSelect: (index: number) => void;
};

/** From the safe area's top to the editor's slide cards. */
export const EDITOR_CARDS_TOP = 68;
export const SETTLE = { duration: 300, dampingRatio: 1 } as const;
export const RELEASE = { duration: 300, dampingRatio: 0.8, overshootClamping: true } as const;

export function reportSlideAspectRatio(orientation: string | undefined): number {
  return orientation === 'landscape' ? 16 / 9 : 9 / 16;
}

/** The height of the editor's slide card in a window. Landscape decks pass the window's width. */
export function reportPreviewHeight(height: number, compact = false, landscapeWidth?: number) {
  'worklet';
  if (landscapeWidth !== undefined) {
    return Math.min((landscapeWidth * (compact ? 0.46 : 0.84) * 9) / 16, 0.32 * height);
  }
  return compact ? Math.min(154, 0.2 * height) : Math.min(390, 0.44 * height);
}

/** How far a finger travels between the viewer and the editor. */
export const editorDragDistance = (windowHeight: number) => Math.min(260, 0.32 * windowHeight);

export function editorDragProgress(start: number, translationY: number, distance: number): number {
  'worklet';
  return clamp(start - translationY / distance, 0, 1);
}

/** In both directions 35 % of the way decides, with the drag projected 0.18 s ahead. */
export function editorDragDestination(
  progress: number,
  velocityY: number,
  distance: number,
  fromEditor = false,
): 0 | 1 {
  'worklet';
  return progress - (velocityY * 0.18) / distance > (fromEditor ? 0.65 : 0.35) ? 1 : 0;
}

function headTo(
  progress: SharedValue<number>,
  destination: SharedValue<number>,
  target: number,
  fade: boolean,
) {
  'worklet';
  // A drag or a press has started it already.
  if (destination.get() === target) return;
  destination.set(target);
  progress.set(
    fade
      ? withTiming(target, { duration: 140, reduceMotion: ReduceMotion.Never })
      : withSpring(target, { ...SETTLE, overshootClamping: true }),
  );
}

export function startTransition(
  { progress, destination }: EditorTransition,
  target: 0 | 1,
  fade: boolean,
) {
  scheduleOnUI(headTo, progress, destination, target, fade);
}

/** A viewer's side of the transition; it follows `editing`. */
export function useEditorTransition(options: {
  editing: boolean;
  landscape: boolean;
  fade: boolean;
}): EditorTransition {
  const { editing, landscape, fade } = options;
  const { width, height } = useWindowDimensions();
  const progress = useSharedValue(editing ? 1 : 0);
  const destination = useSharedValue(editing ? 1 : 0);
  const previewHeight = useSharedValue(
    reportPreviewHeight(height, false, landscape ? width : undefined),
  );

  useEffect(() => {
    scheduleOnUI(headTo, progress, destination, editing ? 1 : 0, fade);
  }, [editing, fade, progress, destination]);

  return { progress, destination, previewHeight };
}
