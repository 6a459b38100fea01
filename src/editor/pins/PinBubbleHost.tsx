/*
 * Joins the editor's open draft with its pin's measured anchor to position a comment bubble inside
 * a full-screen overlay. The draft comes from the comments store and the anchor from the editor,
 * and they are matched by key before anything is placed. The overlay must first mount and measure
 * itself, so the first pass renders it empty and the bubble follows once a frame is known. The
 * resulting upward shift moves the bubble here and is also reported to the caller, which moves the
 * pin's content by the same amount.
 */
import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { onBackKey } from '@/platform/input/backKey';
import { GlidingView } from '@/platform/motion/glidingView';
import { useKeyboardHeight } from '@/ui/keyboard/keyboardHeight';
import { measureWindowRect, type WindowRect } from '@/ui/menu/measureWindowRect';
import { absoluteFill } from '@/ui/tokens/shape';
import { EDITOR_SHIFT_MS } from '@/widgets/feed/editor/editorSlots';
import { draftKey, openDraft, type PinSurface } from '../comments/drafts';
import type { DashEditor } from '../inline/dashEditor';
import { PinBubble } from './PinBubble';
import { BUBBLE_WIDTH, placeBubble } from './pinGeometry';

type Props = {
  editor: DashEditor;
  surface: PinSurface;
  /** How far the caller must move its content, so that the pin rises with its bubble. */
  onShift: (offset: number) => void;
};

/** Fills its screen and shows the bubble of the open pin, if that pin is on this surface. */
export function PinBubbleHost({ editor, surface, onShift }: Props) {
  const t = useT();
  const { comments } = editor;
  // Yields undefined when the open pin belongs to the other surface, so that a host there draws
  // nothing.
  const draft = comments.state.useSelector((state) => {
    const open = openDraft(state);
    return open?.surface === surface ? open : undefined;
  });
  // Ties three things to one draft: its anchor, the back key handler and the mounted bubble. A new
  // key mounts a new PinBubble, with its own focus and dictation.
  const key = draft && draftKey(draft.id);
  // An anchor still held for another pin counts as none, so a bubble does not appear at the
  // previous pin's place.
  const anchor = editor.anchor.useSelector((value) => (value?.key === key ? value : null));
  const host = useRef<ComponentRef<typeof View>>(null);
  const [frame, setFrame] = useState<WindowRect | null>(null);
  // A first guess of 130, used until the bubble's own layout reports its real height.
  const [bubbleHeight, setBubbleHeight] = useState(130);
  const covered = useKeyboardHeight() + useSafeAreaInsets().bottom;

  // The feed measures its pins in the window; a page reports them from its own corner, which is this view's.
  const origin = surface === 'feed' && frame ? frame : { x: 0, y: 0 };
  // With a feed anchor at y 560 and a frame at y 100, the local y is 460 and the bubble's top 472.
  // At 130 high in a 700-high frame with 300 covered, the shift is 700 - 300 - 12 - 602 = -214.
  const place =
    anchor &&
    frame &&
    placeBubble({ x: anchor.x - origin.x, y: anchor.y - origin.y }, bubbleHeight, {
      ...frame,
      covered,
    });
  const shift = place?.shift ?? 0;
  const reportShift = useEffectEvent(onShift);
  // Falls back to 0 when there is no place, which tells the caller to put its content back. The
  // effect event keeps a new onShift function from triggering another report.
  useEffect(() => reportShift(shift), [shift]);

  useEffect(() => {
    if (!key) return undefined;
    const release = onBackKey(() => {
      editor.comments.closePopover();
      return true;
    });
    return () => {
      release();
      // When another pin has opened, its anchor may already be stored by the time this cleanup
      // runs, so only this key's anchor is cleared.
      if (editor.anchor.get()?.key === key) editor.anchor.set(null);
    };
  }, [editor, key]);

  // Shared by the backdrop, the Done button, Enter and Escape.
  function close() {
    Keyboard.dismiss();
    comments.closePopover();
  }

  // Must stay below the hooks, which have to run even while no pin is open.
  if (!draft) return null;
  return (
    <View
      ref={host}
      collapsable={false}
      pointerEvents="box-none"
      style={styles.host}
      onLayout={() => measureWindowRect(host.current, setFrame)}
    >
      {place && (
        <>
          <Pressable
            testID="dash-editor-bubble-backdrop"
            role="button"
            aria-label={t('common.done')}
            style={absoluteFill}
            onPress={close}
          />
          <GlidingView
            ms={EDITOR_SHIFT_MS}
            style={[
              styles.place,
              { left: place.left, top: place.top, transform: [{ translateY: shift }] },
            ]}
            onLayout={({ nativeEvent }) => setBubbleHeight(nativeEvent.layout.height)}
          >
            <PinBubble
              key={key}
              text={draft.comment}
              onChange={(text) => comments.setComment(draft.id, text)}
              onDone={close}
              onRemove={() => {
                Keyboard.dismiss();
                comments.removeDraft(draft.id);
              }}
            />
          </GlidingView>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the dashboard's header, a tap on which closes the bubble, too.
  host: { ...absoluteFill, zIndex: 3 },
  place: { position: 'absolute', width: BUBBLE_WIDTH },
});
