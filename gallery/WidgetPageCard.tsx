/*
 * Shows one widget's document in a card and lets the page inside set the card's height by message.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { DocumentView } from '@/platform/webView/documentView';
import { cardBase } from '@/ui/tokens/shape';
import { WIDGET_KIT_INLINE_JS } from '@/web/bundled/widgetKit';
import { liveWidgetHtml } from '@/widgets/live/liveWidgetHtml';

/** A widget's page in a card as high as the page says. */
export function WidgetPageCard({ widget }: { widget: LiveWidget }) {
  const page = liveWidgetHtml(widget);
  // The estimate that comes with the document serves only until the page reports. It is read on
  // the first render alone, so another widget needs a card of its own.
  const [height, setHeight] = useState(page.height);
  return (
    <View testID={`widget-${widget.id}`} style={[styles.card, { height }]}>
      <DocumentView
        html={page.html}
        scriptBeforeContent={WIDGET_KIT_INLINE_JS}
        onMessage={(text) => {
          // Other messages, and a height of zero or none, leave the card as it is.
          const message = JSON.parse(text) as { type?: string; h?: number };
          if (message.type === 'widget-height' && message.h) setHeight(message.h);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { ...cardBase, overflow: 'hidden' } });
