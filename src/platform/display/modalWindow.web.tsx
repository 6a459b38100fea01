import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type CSSProperties,
} from 'react';
import { createPortal } from 'react-dom';
import { recoverFocus } from '../accessibility/activeAreas.web';
import { onBackKey } from '../input/backKey';
import { BackKeyContext, createBackKey } from '../input/backKeyContext';
import type { ModalWindowProps } from './modalWindow.types';

export function ModalWindow({ label, onBack, children }: ModalWindowProps) {
  const frame = useRef<HTMLDialogElement>(null);
  const visible = useVisibleArea();
  // Not every way back reaches `onBackKey`: a text field's Escape and the back gesture only fire `cancel`.
  const [backKey] = useState(createBackKey);
  const goBack = () => void (backKey.press() || onBack());
  const onKey = useEffectEvent(goBack);

  useLayoutEffect(() => {
    const dialog = frame.current;
    dialog?.showModal();
    // Screen readers then start with the dialog's label instead of its first button.
    dialog?.focus();
    return () => {
      dialog?.close();
      // What opened it may have gone, or lie under another screen by now.
      queueMicrotask(recoverFocus);
    };
  }, []);

  useEffect(
    () =>
      onBackKey(() => {
        // This effect is cleaned up a moment after the dialog has gone, and must not swallow a key meanwhile.
        if (!frame.current) return false;
        onKey();
        return true;
      }),
    [],
  );

  return createPortal(
    <dialog
      ref={frame}
      tabIndex={-1}
      aria-label={label}
      style={{ ...FRAME, ...visible }}
      // A mobile browser's back gesture fires `cancel` on the dialog…
      onCancel={(event) => {
        // …and so does a file input that is dismissed without a choice.
        if (event.target !== event.currentTarget) return;
        event.preventDefault();
        goBack();
      }}
      // On the second time in a row the browser closes the dialog without firing `cancel`.
      onClose={(event) => {
        event.currentTarget.showModal();
        goBack();
      }}
    >
      <style href="modal-window" precedence="default">
        {'dialog::backdrop { background: none }'}
      </style>
      <BackKeyContext value={backKey.listen}>{children}</BackKeyContext>
    </dialog>,
    document.body,
  );
}

/** The viewport area that the on-screen keyboard leaves free; browsers lay the page out behind it. */
function useVisibleArea() {
  const [area, setArea] = useState(visibleArea);
  useEffect(() => {
    const { visualViewport } = window;
    const follow = () => setArea(visibleArea());
    visualViewport?.addEventListener('resize', follow);
    visualViewport?.addEventListener('scroll', follow);
    return () => {
      visualViewport?.removeEventListener('resize', follow);
      visualViewport?.removeEventListener('scroll', follow);
    };
  }, []);
  return area;
}

function visibleArea() {
  const { visualViewport, innerHeight } = window;
  // Pinch zoom shrinks the visual viewport too, but must not shrink the modal.
  if (!visualViewport || visualViewport.scale !== 1) return { top: 0, height: innerHeight };
  return { top: visualViewport.offsetTop, height: visualViewport.height };
}

const FRAME: CSSProperties = {
  position: 'fixed',
  left: 0,
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  outline: 'none',
  overflow: 'hidden',
  background: 'transparent',
};
