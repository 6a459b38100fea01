/*
 * Connects the shared editor to the page inside an open widget detail. State flows out through the
 * `sheet` port as pins, pick mode and bottom inset, and the page's picks, taps and pin positions
 * come back through the subscription. Around the page it renders the edit button, the dock and the
 * pin bubble.
 */
import { useEffect, useState } from 'react';
import { withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import type { PagePin, PinLook } from '@/lib/pages/commentProtocol';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import { DetailEditFab } from '@/widgets/detail/chrome/DetailEditFab';
import type { DetailEditorLayerProps } from '@/widgets/detail/detailEditor';
import { EDITOR_SHIFT_MS } from '@/widgets/feed/editor/editorSlots';
import { pinsOf, type Pin } from '../comments/drafts';
import { PIN_LABEL_CHARS, previewComment } from '../comments/previewComment';
import { usePins } from '../comments/usePins';
import { DashEditorDock } from '../dock/DashEditorDock';
import { PinBubbleHost } from '../pins/PinBubbleHost';
import type { EditorContext } from './dashEditor';

/** Lets the detail finish opening before a pin's bubble does. */
const OPEN_PIN_MS = 450;
const GAP_ABOVE_DOCK = 12;

/** The editor inside a widget's detail. The page draws the pins itself, so that they scroll with it. */
export function DetailEditorLayer({
  widgetId,
  title,
  shift,
  ...context
}: DetailEditorLayerProps & EditorContext) {
  const { editor } = context;
  const { comments } = editor;
  const t = useT();
  // The editor keeps one port per surface and widget, so this is the same object on each render
  // and the one that the detail gets through its slot.
  const port = editor.port('sheet', widgetId);
  const { open, sent, sentPhase } = editor.ui.useValue();
  const pins = usePins(comments, widgetId, 'sheet');
  const pick = comments.state.useSelector((state) => state.pick);
  const openKey = comments.state.useSelector((state) => state.openKey);

  useEffect(() => {
    editor.patch({ sheetWidgetId: widgetId });
    // Taking the key also clears it, so a detail opened later by hand doesn't open the same bubble
    // again.
    const key = editor.takePendingOpenKey();
    const timer = key ? setTimeout(() => editor.comments.openPopover(key), OPEN_PIN_MS) : undefined;
    // The port and the editor outlive this layer, so pick mode, inset and pins are reset here. The
    // timer must go too, or a bubble could open after the detail has closed.
    return () => {
      clearTimeout(timer);
      editor.patch({ sheetWidgetId: null });
      editor.putPinsAway();
      port.setPick(false);
      port.setInset(0);
      port.setPins([], null);
    };
  }, [editor, port, widgetId]);

  useEffect(() => {
    if (!open) return port.setPins([], null);
    const sentHere = sent.filter((pin) => pin.widgetId === widgetId && pin.surface === 'sheet');
    const sentLabel = t(sentPhase === 'work' ? 'dashEditor.pinWorking' : 'dashEditor.pinDone');
    // Drafts come first, then sent pins with a working or done label. The open draft gets an empty
    // label, the others a shortened comment.
    return port.setPins(
      [
        ...pins.map((pin) =>
          pagePin(
            pin,
            'draft',
            pin.key === openKey ? '' : previewComment(pin.comment, PIN_LABEL_CHARS),
          ),
        ),
        ...sentHere.map((pin) => pagePin(pin, sentPhase, sentLabel)),
      ],
      openKey,
    );
  }, [port, open, pins, openKey, sent, sentPhase, widgetId, t]);

  useEffect(() => port.setPick(open && pick), [port, open, pick]);

  const [dockHeight, setDockHeight] = useState(0);
  // With a safe area of 34 and a dock of 100 this is 146 plus `COMPOSER_SCREEN_OFFSET`. The dock
  // counts as 0 until it reports its height.
  const covered = useSafeAreaInsets().bottom + COMPOSER_SCREEN_OFFSET + dockHeight + GAP_ABOVE_DOCK;
  useEffect(() => port.setInset(open ? covered : 0), [port, open, covered]);

  useEffect(
    () =>
      port.subscribe({
        onPicked: (point) =>
          editor.addPin({ widgetId, widgetTitle: title, surface: 'sheet' }, point),
        onPinTap(key) {
          // Reads the store at tap time rather than the rendered pins, so the subscription needn't
          // be renewed when pins change. A key that isn't a draft of this widget, or whose pin has
          // a null id, is ignored.
          const isOwn = pinsOf(editor.comments.state.get(), widgetId, 'sheet').some(
            (pin) => pin.key === key && pin.id !== null,
          );
          if (isOwn && editor.ui.get().open) editor.comments.openPopover(key);
        },
        onPinPosition: ({ key, vx, vy }) => editor.anchor.setIfChanged({ key, x: vx, y: vy }),
      }),
    [editor, port, widgetId, title],
  );

  return (
    <>
      {!open && <DetailEditFab onPress={editor.enter} />}
      <DashEditorDock {...context} surface="sheet" widgetId={widgetId} onHeight={setDockHeight} />
      <PinBubbleHost
        editor={editor}
        surface="sheet"
        onShift={(offset) => shift.set(withTiming(offset, { duration: EDITOR_SHIFT_MS }))}
      />
    </>
  );
}

const pagePin = ({ key, number, fx, py }: Pin, state: PinLook, label: string): PagePin => ({
  key,
  number,
  fx,
  py,
  state,
  label,
});
