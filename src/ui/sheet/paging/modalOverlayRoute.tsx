/*
 * Draws a screen on top of a sheet's content from a request held in state. `open` stores the
 * request, `host` gives the sheet a `ModalHost` that wraps its content in `ModalOverlayRoute`, and
 * `close` clears the request. The screen then fades out with its last request before it unmounts.
 */
import { useState, type ReactNode } from 'react';
import { FocusArea } from '@/platform/accessibility/focusArea';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { useLingering } from '../../motion/lingering';
import { useReducedMotionSetting } from '../../motion/reducedMotion';
import { absoluteFill } from '../../tokens/shape';
import type { ModalHost } from '../sheetProps';

/** The subset of a stack screen's navigation that makes sense over a sheet. */
export type OverlayNavigation = {
  goBack: () => void;
  /**
   * Accepted but ignored over a sheet, so options set by a screen have no effect there.
   */
  setOptions: (options: object) => void;
  addListener: (event: string, listener: () => void) => () => void;
};

type DrawScreen<Request> = (request: Request, navigation: OverlayNavigation) => ReactNode;

/**
 * Shows a full screen over a sheet. The navigation stack is below every sheet, so a pushed screen would be hidden.
 */
export function useModalOverlayRoute<Request extends object>(testID?: string) {
  const [request, setRequest] = useState<Request | null>(null);
  const close = () => setRequest(null);

  // Call it on each render: the returned object holds the request of that render.
  function host(render: DrawScreen<Request>): ModalHost {
    return {
      renderContent: (content) => (
        <ModalOverlayRoute request={request} onClose={close} testID={testID} renderScreen={render}>
          {content}
        </ModalOverlayRoute>
      ),
      onRequestClose() {
        close();
        // `request` is still this render's value after `close()`, so the result tells whether a
        // screen was open. False leaves the back key to the sheet.
        return request !== null;
      },
    };
  }

  return { open: (next: Request) => setRequest(next), close, host };
}

type Props<Request> = {
  children: ReactNode;
  /** What to show over the children; null shows nothing. */
  request: Request | null;
  onClose: () => void;
  testID?: string;
  renderScreen: DrawScreen<Request>;
};

export function ModalOverlayRoute<Request extends object>(props: Props<Request>) {
  const { children, request, onClose, testID, renderScreen } = props;
  const reducedMotion = useReducedMotionSetting();
  // `request` is null as soon as the screen closes, so the fade-out draws from `drawn`. Reduced
  // motion leaves no time to linger.
  const { drawn, leaving } = useLingering(request, reducedMotion ? 0 : FADE_OUT.ms);

  // The children stay mounted under the screen and keep their state; only their focus is switched
  // off.
  return (
    <>
      <FocusArea active={!request}>{children}</FocusArea>
      {drawn && (
        <MovingView
          testID={testID}
          pointerEvents="box-none"
          motion={reducedMotion ? null : leaving ? FADE_OUT : FADE_IN}
          style={absoluteFill}
        >
          <FocusArea active={!leaving}>
            {renderScreen(drawn, {
              goBack: onClose,
              setOptions: ignore,
              // Listeners are never called; the returned function stands in for the unsubscribe
              // that screens expect.
              addListener: () => ignore,
            })}
          </FocusArea>
        </MovingView>
      )}
    </>
  );
}

const ignore = () => {};

/**
 * `at` is the share of the duration: 0 is the start, 1 the end.
 */
function fade(from: number, to: number, ms: number): Motion {
  return {
    frames: [
      { at: 0, opacity: from },
      { at: 1, opacity: to },
    ],
    ms,
  };
}

/**
 * Built once, so the motion keeps its identity between renders.
 */
const FADE_IN = fade(0, 1, 220);
const FADE_OUT = fade(1, 0, 160);
