/*
 * Shows a widget as it was before and after a revision, one laid over the other, with only the
 * selected side visible. Each side is first sorted by its state into a missing notice, an error
 * with retry, or a live preview. A usable side is reshaped into the widget type that the shared
 * HTML builder takes, rendered compactly, and opened in detail on a tap. The preview cannot be
 * pressed until its current HTML has reported ready.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ComparisonSide, RevisionComparison } from '@/api/dashboards/dashboardRevisions';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { useT } from '@/i18n/translate';
import { inertProps } from '@/platform/accessibility/inertProps';
import { PelmoraWidgetZoomSource } from '@/platform/system/nativeWidgets';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import type { HistoryDetailRequest } from '@/widgets/detail/useHistoryWidgetDetail';
import { WidgetIsland } from '@/widgets/host/WidgetIsland';
import { liveWidgetHtml } from '@/widgets/live/liveWidgetHtml';
import { isDarkWidget } from '@/widgets/live/widgetAppearance';
import { PreviewError, PreviewMissing } from './previewStates';

export type SideName = 'before' | 'after';

/**
 * Passed through unchanged from the card to whichever side needs them.
 */
export type PreviewActions = {
  onRetry: () => void;
  onOpenDetail: (request: HistoryDetailRequest) => void;
};

type Props = PreviewActions & { comparison: RevisionComparison; selected: SideName };

/** Both sides stay mounted, so that switching is immediate. The stack is as high as the higher one. */
export function ComparisonPreview({ comparison, selected, ...actions }: Props) {
  // The sides are two full-width items in a row, the second pulled back over the first by a margin
  // of -100%. Absolute positioning would overlap them too, but then the second would add nothing
  // to the height. The unselected side is also made inert and ignores touches, since opacity alone
  // would leave it reachable.
  return (
    <View style={styles.stack}>
      {(['before', 'after'] as const).map((name) => (
        <View
          key={name}
          testID={`revision-${name}`}
          collapsable={false}
          style={[
            styles.side,
            name === 'after' && styles.overFirst,
            name !== selected && styles.hidden,
          ]}
          {...(name !== selected && inertProps)}
        >
          <Preview comparison={comparison} side={comparison[name]} {...actions} />
        </View>
      ))}
    </View>
  );
}

type SideProps = PreviewActions & { comparison: RevisionComparison; side: ComparisonSide };

function Preview({ comparison, side, onRetry, onOpenDetail }: SideProps) {
  // Whatever is neither ready nor error counts as missing and offers no retry.
  if (side.state !== 'ready' && side.state !== 'error')
    return <PreviewMissing state={side.state} />;
  // A ready side without HTML has nothing to render, so it is treated like a failed one.
  if (side.state === 'error' || !side.body_html) return <PreviewError onRetry={onRetry} />;
  // Position and error are fixed because a lone preview has no use for them. A side without a
  // version id uses its state instead, so widget w7 would get the identifier
  // revision-widget:w7:ready below.
  const widget: LiveWidget = {
    id: comparison.widget_id,
    title: side.title ?? '',
    period_type: comparison.period_type,
    position: 0,
    version_id: side.version_id ?? side.state,
    body_html: side.body_html,
    error: null,
  };
  return <WidgetPreview widget={widget} onOpenDetail={onOpenDetail} />;
}

function WidgetPreview({
  widget,
  onOpenDetail,
}: Pick<PreviewActions, 'onOpenDetail'> & { widget: LiveWidget }) {
  const t = useT();
  const { html, height } = liveWidgetHtml(widget, { presentation: 'compact' });
  // Stores which HTML has loaded rather than a plain flag. When the widget changes, the comparison
  // below turns false by itself and the spinner returns, with no reset needed.
  const [readyHtml, setReadyHtml] = useState('');
  // A ref, because the size matters only at the moment of a tap and a new layout need not cause a
  // render.
  const size = useRef({ width: 0, height: 0 });
  const ready = readyHtml === html;
  // The zoom source and the detail request must carry the same identifier, as it is what links the
  // opened detail to this preview.
  const sourceIdentifier = `revision-widget:${widget.id}:${widget.version_id}`;

  // Does nothing until a layout has given a positive width and height. The HTML is built again for
  // the detail presentation, and fractions are rounded up: a width of 342.4 is sent as 343.
  function open() {
    if (!(size.current.width > 0 && size.current.height > 0)) return;
    tap();
    onOpenDetail({
      title: widget.title,
      html: liveWidgetHtml(widget, { presentation: 'detail' }).html,
      dark: isDarkWidget(widget),
      sourceIdentifier,
      sourceWidth: Math.ceil(size.current.width),
      sourceHeight: Math.ceil(size.current.height),
    });
  }

  // The widget's own view ignores touches, so a tap anywhere on it reaches the Pressable.
  return (
    <Pressable
      role="button"
      disabled={!ready}
      aria-label={t('dash.openWidgetDetails', { name: widget.title })}
      accessibilityHint={t('dash.openWidgetDetailsHint')}
      onPress={open}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
      style={({ pressed }) => [styles.frame, pressed && styles.pressed]}
    >
      <PelmoraWidgetZoomSource identifier={sourceIdentifier}>
        <View pointerEvents="none">
          <WidgetIsland html={html} height={height} onReady={() => setReadyHtml(html)} />
        </View>
      </PelmoraWidgetZoomSource>
      {!ready && (
        <View style={styles.spinner}>
          <RainbowSpinner size={20} accessibilityLabel={t('editor.historyPreviewLoading')} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  stack: { flexDirection: 'row' },
  side: { width: '100%' },
  overFirst: { marginLeft: '-100%' },
  hidden: { opacity: 0, pointerEvents: 'none' },
  frame: { marginHorizontal: 12, borderRadius: 18, overflow: 'hidden' },
  pressed: { opacity: 0.86 },
  spinner: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.card,
  },
});
