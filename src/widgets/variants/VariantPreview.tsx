/*
 * Shows one variant of a widget as a card that opens its detail view when pressed. The HTML is
 * requested from the service through `useLoad`, which leads to a spinner, a failure block with a
 * retry, or the finished page. That page lays the HTML out in an island, covers it with a spinner
 * until the island reports ready, and keeps its measured size. A press then passes this size and a
 * detail version of the HTML to `onOpenDetail`. A successful render is also remembered in the
 * render cache.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { periodKey, type WidgetSurface } from '@/api/dashboards/period';
import { widgetVersions } from '@/api/dashboards/widgetVersions';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { sessionGuard } from '@/lib/state/sessionReset';
import { PelmoraWidgetZoomSource } from '@/platform/system/nativeWidgets';
import { Private } from '@/ui/feedback/Private';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { detailMeasures } from '../detail/insets';
import type { HistoryDetailRequest } from '../detail/useHistoryWidgetDetail';
import { WidgetIsland } from '../host/WidgetIsland';
import { liveWidgetHtml } from '../live/liveWidgetHtml';
import { isDarkWidget } from '../live/widgetAppearance';
import { rememberVariantRender } from './renderCache';
import type { VariantSubject } from './variant';

export const PREVIEW_RADIUS = radii.card;

/**
 * Adds the card's top padding as the island reported it, or 0 if it reported none.
 */
export type VariantDetailRequest = HistoryDetailRequest & { sourcePaddingTop: number };

type PageProps = {
  onOpenDetail: (request: VariantDetailRequest) => void;
  /** Reports the widget's height before any scaling. */
  onMeasured?: (height: number) => void;
  /** Lays the widget out at `width` and shrinks it, if `scale` is below 1. */
  fit?: { scale: number; width: number };
};

type Props = PageProps & { subject: VariantSubject; versionId: string };

/** One variant, rendered by the service and shown as the feed would show it. */
export function VariantPreview({ subject, versionId, ...page }: Props) {
  const t = useT();
  const { orgId, dashboardId, widgetId, surface, query } = subject;
  // Names the render by what it depends on; a new input that changes the reply has to join this
  // list. Serialising an array keeps the parts apart, so `a`, `bc` and `ab`, `c` give different
  // keys.
  const key = JSON.stringify([orgId, dashboardId, widgetId, versionId, surface, periodKey(query)]);
  const render = useLoad(key, () => renderVariant(subject, versionId));

  if (render.status === 'ready') {
    return <VariantPage {...page} widget={render.data} surface={surface} />;
  }
  if (render.status === 'error') {
    return (
      <FailedBlock
        text={t('editor.variantsPreviewError')}
        onRetry={render.retry}
        style={styles.box}
      />
    );
  }
  return (
    <View style={styles.box}>
      <RainbowSpinner size={20} accessibilityLabel={t('editor.historyPreviewLoading')} />
    </View>
  );
}

async function renderVariant(subject: VariantSubject, versionId: string): Promise<LiveWidget> {
  const { orgId, dashboardId, widgetId, surface, query } = subject;
  // Taken before the request, so that a reply arriving after the session has changed isn't put in
  // the cache.
  const isSameSession = sessionGuard();
  const params = { ...query, surface };
  const reply = await widgetVersions.variantRender(orgId, dashboardId, widgetId, versionId, params);
  const { state, body_html, title = '' } = reply;
  // A request can succeed without giving a usable render. Throwing here makes it a failed load,
  // with the retry, and keeps it out of the cache.
  if (state !== 'ready' || !body_html) throw new Error('The variant was not rendered');
  if (isSameSession()) {
    rememberVariantRender(widgetId, versionId, surface, { bodyHtml: body_html, period: query });
  }
  // Takes the shape of a feed widget so that the same HTML builder can draw it. The preview stands
  // alone, hence position 0.
  return {
    id: widgetId,
    title,
    body_html,
    version_id: versionId,
    period_type: query.period,
    position: 0,
    error: null,
  };
}

function VariantPage(props: PageProps & { widget: LiveWidget; surface: WidgetSurface }) {
  const { widget, surface, onOpenDetail, onMeasured } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const [size, setSize] = useState({ w: 0, h: 0 });
  // Remembers which HTML the island was ready with, not just that it was ready. When the variant
  // or its content changes, the two differ and the spinner covers the card again without a reset.
  const [ready, setReady] = useState({ html: '', paddingTop: 0 });
  const page = liveWidgetHtml(widget, { surface, presentation: 'compact', liveMotion: true });
  const isReady = ready.html === page.html;
  // A scale of 1 or more counts as no fit: the widget is never enlarged, and the given width is
  // ignored as well.
  const fit = props.fit && props.fit.scale < 1 ? props.fit : null;
  const sourceIdentifier = `variant-widget:${widget.id}:${widget.version_id}`;

  // Rounds the size up to whole pixels: 320.005 becomes 320, not 321, while 320.5 still becomes
  // 321. Layout sizes leave the transform out, so a shrunken widget reports its full height.
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // Float noise must not add a whole pixel.
    const next = { w: Math.ceil(layout.width - 0.01), h: Math.ceil(layout.height - 0.01) };
    setSize(next);
    onMeasured?.(next.h);
  }

  function open() {
    // Without a layout there is no source size to open the detail view from, so the press is
    // ignored.
    if (size.w <= 0 || size.h <= 0) return;
    // On other surfaces this is `false`, and spreading it below adds no fields.
    const measures = surface === 'mobile' && detailMeasures(insets, size, false);
    // The detail HTML is built at the press, as it may need the measured size. `sourceIdentifier`
    // is the same one the zoom source below carries, which ties the detail view to this card.
    onOpenDetail({
      title: widget.title,
      html: liveWidgetHtml(widget, { surface, presentation: 'detail', ...measures }).html,
      dark: isDarkWidget(widget),
      sourceIdentifier,
      sourceWidth: size.w,
      sourceHeight: size.h,
      sourcePaddingTop: ready.paddingTop,
    });
  }

  // A transform shrinks the drawing but not the space it takes, so the clip needs the reduced
  // height: 300 at a scale of 0.5 gives 150. Before the first measurement the height is left to
  // the content.
  const clip = fit && {
    borderRadius: PREVIEW_RADIUS * fit.scale,
    height: size.h > 0 ? size.h * fit.scale : undefined,
  };
  // The press is blocked until the present HTML is ready. The content inside takes no pointer
  // events, so touches reach this element and not the island.
  return (
    <Pressable
      role="button"
      aria-label={t('dash.openWidgetDetails', { name: widget.title })}
      accessibilityHint={t('dash.openWidgetDetailsHint')}
      disabled={!isReady}
      style={({ pressed }) => pressed && styles.pressed}
      onPress={open}
    >
      <PelmoraWidgetZoomSource identifier={sourceIdentifier}>
        <View pointerEvents="none" style={[styles.clip, clip]}>
          <Private
            onLayout={measure}
            style={fit && [styles.shrunk, { width: fit.width, transform: [{ scale: fit.scale }] }]}
          >
            <WidgetIsland
              {...page}
              onReady={({ cardPaddingTop = 0 }) =>
                setReady({ html: page.html, paddingTop: cardPaddingTop })
              }
            />
          </Private>
          {!isReady && (
            <View style={styles.waiting}>
              <RainbowSpinner size={20} />
            </View>
          )}
        </View>
      </PelmoraWidgetZoomSource>
    </Pressable>
  );
}

/**
 * `shrunk` scales from the top left corner. From the default centre, a widget 300 wide at a scale
 * of 0.5 would start 75 points in from the left and be cut off by the clip.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 160,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 16,
    borderRadius: PREVIEW_RADIUS,
    backgroundColor: colors.bg,
  },
  failure: { fontSize: 15, color: colors.textSecondary },
  pressed: { opacity: 0.85 },
  clip: { overflow: 'hidden', borderRadius: PREVIEW_RADIUS },
  shrunk: { transformOrigin: 'top left' },
  waiting: { ...absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
