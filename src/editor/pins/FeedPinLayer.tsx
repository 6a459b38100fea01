/*
 * Lays pins over a card of the feed and turns a press on the card into a new pin. While picking, a
 * transparent layer catches the press, asks the widget what lies at that spot and passes the
 * answer to the editor. Draft pins come from the comments and can open their popover; sent pins
 * come from the editor's state and only show progress. Pin positions depend on the layer's width,
 * so no pin is drawn before the first layout.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Pressable, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { measureWindowRect } from '@/ui/menu/measureWindowRect';
import { absoluteFill } from '@/ui/tokens/shape';
import { hasText, type Pin } from '../comments/drafts';
import { readPointResult } from '../comments/point';
import { PIN_LABEL_CHARS, previewComment } from '../comments/previewComment';
import { usePins } from '../comments/usePins';
import type { DashEditor } from '../inline/dashEditor';
import { PinDrop, PinLabel } from './PinDrop';
import { PIN_BOX, placePin } from './pinGeometry';

export type CardPinsProps = { editor: DashEditor; widgetId: string; widgetTitle: string };

/** Covers one card of the feed: catches picks and shows the card's pins. */
export function FeedPinLayer(props: CardPinsProps) {
  const { editor, widgetId } = props;
  // A card with neither an open editor nor a sent pin does not mount `FeedPins`, so its
  // subscriptions and layout work are spared. The selector yields a boolean, so changes elsewhere
  // in the editor's state leave this result as it is.
  const shown = editor.ui.useSelector(
    ({ open, sent }) => open || sent.some((pin) => pin.widgetId === widgetId),
  );
  return shown && <FeedPins {...props} />;
}

function FeedPins({ editor, widgetId, widgetTitle }: CardPinsProps) {
  const t = useT();
  const { open, sent, sentPhase } = editor.ui.useValue();
  const pins = usePins(editor.comments, widgetId, 'feed');
  const picking = editor.comments.state.useSelector(({ pick }) => pick);
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // A ref rather than state, because it has to block a second press at once, before any render.
  // Two quick taps thus give one pin while the first answer is pending.
  const asking = useRef(false);
  const sentLabel = t(sentPhase === 'work' ? 'dashEditor.pinWorking' : 'dashEditor.pinDone');

  async function pickAt({ nativeEvent }: GestureResponderEvent) {
    // Before layout the width is 0, and the division for `fx` below would have no usable result.
    if (asking.current || width === 0) return;
    const place = pressPlace(nativeEvent);
    // A press without a place counts as the middle of the card: on 320 by 200 that is x 160, y
    // 100.
    const { x, y } = place ?? { x: width / 2, y: height / 2 };
    asking.current = true;
    // The widget is asked only when there is a real place. If it gives no point, one is built from
    // the press: `fx` is a fraction of the width and `py` stays a plain distance from the top, so
    // x 80 on a width of 320 gives `fx` 0.25.
    const point = place && (await editor.port('feed', widgetId).ask(x, y));
    asking.current = false;
    editor.addPin(
      { widgetId, widgetTitle, surface: 'feed' },
      point ?? readPointResult({ fx: x / width, py: y }),
    );
  }

  return (
    <View
      testID={`dash-editor-pins-${widgetId}`}
      pointerEvents="box-none"
      style={absoluteFill}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {open && picking && (
        <Pressable
          testID={`dash-editor-catch-${widgetId}`}
          role="button"
          aria-label={t('dashEditor.pickFeed')}
          style={absoluteFill}
          onPress={pickAt}
        />
      )}
      {width > 0 &&
        open &&
        pins.map((pin) => <FeedPin key={pin.key} editor={editor} pin={pin} width={width} />)}
      {width > 0 &&
        sent
          .filter((pin) => pin.widgetId === widgetId && pin.surface === 'feed')
          .map((pin) => {
            const { left, top, labelSide } = placePin(pin, width);
            return (
              <View key={pin.key} pointerEvents="none" style={[styles.pin, { left, top }]}>
                <PinDrop number={pin.number} look={sentPhase} label={sentLabel} />
                <PinLabel text={sentLabel} side={labelSide} />
              </View>
            );
          })}
    </View>
  );
}

/** Where the widget was touched; null for a press by keyboard or screen reader, which means all of it. */
function pressPlace(event: GestureResponderEvent['nativeEvent']) {
  // A browser's press is a click, which has offsets in place of a location.
  const click = event as { detail?: number; offsetX?: number; offsetY?: number };
  // A click made by keyboard has `detail` 0, so its offset is ignored and x stays undefined, which
  // makes the result null. The check on x is enough, as both values are needed.
  const x = event.locationX ?? (click.detail ? click.offsetX : undefined);
  const y = event.locationY ?? click.offsetY;
  return x === undefined || y === undefined ? null : { x, y };
}

/**
 * A pin whose `id` is null gets no press handler, so its drop cannot open the popover. The text
 * label shows only while the popover is closed and the comment has text.
 */
function FeedPin({ editor, pin, width }: { editor: DashEditor; pin: Pin; width: number }) {
  const t = useT();
  const { key, number } = pin;
  const { left, top, labelSide } = placePin(pin, width);
  const open = editor.comments.state.useSelector(({ openKey }) => openKey === key);
  const box = useRef<ComponentRef<typeof View>>(null);

  // Reports the pin's window position while its popover is open. `PIN_BOX` is added to y so that
  // the anchor is the lower edge of the pin and not its top.
  const anchorBubble = useStableCallback(() => {
    if (open)
      measureWindowRect(box.current, ({ x, y }) =>
        editor.anchor.setIfChanged({ key, x, y: y + PIN_BOX }),
      );
  });
  // The callback's identity is stable, so the effect runs when the pin opens or moves and not on
  // each render. `onLayout` calls the same function for layout changes of the pin itself.
  useEffect(anchorBubble, [anchorBubble, open, left, top]);

  return (
    <View
      ref={box}
      collapsable={false}
      pointerEvents="box-none"
      style={[styles.pin, { left, top }]}
      onLayout={anchorBubble}
    >
      <PinDrop
        number={number}
        look="draft"
        open={open}
        label={t('dashEditor.pinLabel', { n: number })}
        onPress={pin.id === null ? undefined : () => editor.comments.openPopover(key)}
      />
      {!open && hasText(pin) && (
        <PinLabel text={previewComment(pin.comment, PIN_LABEL_CHARS)} side={labelSide} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pin: { position: 'absolute', width: PIN_BOX, height: PIN_BOX },
});
