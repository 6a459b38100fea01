/*
 * Draws one card of the feed: a widget's HTML page inside a native button that opens the details
 * on a press and the menu on a long press. Opening has to wait until the page has reported ready
 * for the HTML now shown. That report also brings the top padding, which is handed on with the
 * card's measured frame. The editor can ask for the same opening through a registered callback.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { focusForScreenReader } from '@/platform/accessibility/screenReaderFocus';
import { Holdable } from '@/platform/input/holdable';
import { press, tap } from '@/ui/tokens/haptics';
import { pageButtonRole } from '../host/page/pageButtonRole';
import { WidgetIsland } from '../host/WidgetIsland';
import { liveWidgetHtml } from '../live/liveWidgetHtml';
import { useRefreshTurn } from '../live/refreshTurn';
import type { CardEditor } from './editor/editorSlots';
import type { OpenedCard } from './features';
import { measureCard, type SourceFrame } from './sourceFrame';

const LONG_PRESS_MS = 350;
/** The press retention offset. */
const STRAY = 8;

type Props = {
  widget: LiveWidget;
  /** The card's index in the feed. */
  index: number;
  /** Without it the card is read-only. */
  onOpen?: (card: OpenedCard) => void;
  onMenu?: (frame: SourceFrame) => void;
  editor?: CardEditor;
  onInitialLayoutReady: () => void;
};

/** A widget of the feed. The card is one button: nothing inside its page can be pressed here. */
export function IslandWithMenu({
  widget: newest,
  index,
  onOpen,
  onMenu,
  editor,
  onInitialLayoutReady,
}: Props) {
  const t = useT();
  // Everything below uses the widget returned here and not the newest prop, so that the page, the
  // label and the opened widget belong to one version.
  const widget = useRefreshTurn(newest);
  const card = useRef<ComponentRef<typeof View>>(null);
  const { html, height } = liveWidgetHtml(widget);
  /** The page's last ready report; a newer page has yet to send one. */
  const [ready, setReady] = useState({ html: '', paddingTop: 0 });
  // The HTML itself marks the version. When a refresh replaces page A with page B, the stored
  // report still names A, so the card cannot be opened until B has reported.
  const opens = onOpen !== undefined && ready.html === html;

  function open() {
    tap();
    measureCard(card.current, (frame) =>
      onOpen?.({
        widget,
        frame,
        paddingTop: ready.paddingTop,
        // The ref is read when focus is restored, not when the card is opened, so it gives the
        // view mounted at that time.
        restoreFocus: () => focusForScreenReader(card.current),
      }),
    );
  }

  const openIfReady = useStableCallback(() => opens && open());
  // What registerOpen returns becomes the cleanup of the effect. A request that comes before the
  // page is ready does nothing.
  useEffect(() => editor?.registerOpen(widget.id, openIfReady), [editor, widget.id, openIfReady]);

  // Unlike opening, the menu does not wait for the page's ready report.
  function openMenu() {
    press();
    measureCard(card.current, (frame) => onMenu?.(frame));
  }

  return (
    <Holdable
      ref={card}
      role={pageButtonRole(opens)}
      aria-label={opens ? t('dash.openWidgetDetails', { name: widget.title }) : widget.title}
      accessibilityHint={opens ? t('dash.openWidgetDetailsHint') : undefined}
      delayLongPress={LONG_PRESS_MS}
      pressRetentionOffset={STRAY}
      onPress={opens ? open : undefined}
      onLongPress={onMenu && openMenu}
      style={({ pressed }) => opens && pressed && styles.pressed}
    >
      <View pointerEvents="none">
        <WidgetIsland
          html={html}
          height={height}
          widgetId={widget.id}
          commentPort={editor?.port(widget.id)}
          revealId={widget.id}
          revealIndex={index}
          onInitialLayoutReady={onInitialLayoutReady}
          onReady={
            onOpen && (({ cardPaddingTop = 0 }) => setReady({ html, paddingTop: cardPaddingTop }))
          }
        />
      </View>
    </Holdable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.96 } });
