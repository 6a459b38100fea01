/*
 * Builds the widget's page for one surface and shows it with a way into its detail view, which
 * stays shut until the page has reported ready. The parent component keeps that readiness as the
 * document that reported it and hands the result to one of two previews. The phone one measures
 * itself and opens a separate route with a detail document made for that size; the desktop one
 * swaps the page for the detail document in place and back.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import type { WidgetSurface } from '@/api/dashboards/period';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { PelmoraWidgetZoomSource } from '@/platform/system/nativeWidgets';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { islandFrame } from '@/ui/tokens/shape';
import { detailSurfaceColor } from '@/widgets/detail/chrome/surface';
import { detailMeasures } from '@/widgets/detail/insets';
import { pageButtonRole } from '@/widgets/host/page/pageButtonRole';
import { WidgetIsland } from '@/widgets/host/WidgetIsland';
import { liveWidgetHtml, type WidgetPage } from '@/widgets/live/liveWidgetHtml';
import { isDarkWidget } from '@/widgets/live/widgetAppearance';
import { TapButton } from '../TapButton';

type Props = { widget: LiveWidget; surface: WidgetSurface };

/** Once ready, a phone preview opens the widget's detail; a desktop one grows into its full view in place. */
export function ExpandableEditorPreview({ widget, surface }: Props) {
  const page = liveWidgetHtml(widget, { surface });
  // Names the zoom source and is also sent with the route as sourceIdentifier, so both must use
  // this same string. Surface and version keep previews of one widget apart; a widget without a
  // version id gets "current".
  const identifier = `widget-editor-preview:${surface}:${widget.id}:${widget.version_id || 'current'}`;
  // A new version with the same document doesn't reload the page, so it would never report ready again.
  const [readyHtml, setReadyHtml] = useState('');
  const props = {
    widget,
    identifier,
    page,
    ready: readyHtml === page.html,
    // Stores the html of the render this callback belongs to. Once page.html changes, the
    // comparison above fails and the preview waits for the new document.
    onReady: () => setReadyHtml(page.html),
  };
  return surface === 'desktop' ? <DesktopPreview {...props} /> : <PhonePreview {...props} />;
}

type PreviewProps = {
  widget: LiveWidget;
  identifier: string;
  page: WidgetPage;
  ready: boolean;
  onReady: () => void;
};

function PhonePreview({ widget, identifier, page, ready, onReady }: PreviewProps) {
  const t = useT();
  const insets = useSafeAreaInsets();
  // Stays at zero until the first layout. The detail document and the route both need the real
  // size, so a press before that does nothing.
  const [size, setSize] = useState({ w: 0, h: 0 });

  function openDetail() {
    // The handler checks this itself, because the Pressable is not disabled while the page loads.
    if (!ready || size.w <= 0 || size.h <= 0) return;
    tap();
    // Built on a press rather than in render, so a layout change alone doesn't produce a second
    // document.
    const detail = liveWidgetHtml(widget, {
      presentation: 'detail',
      ...detailMeasures(insets, size, false),
    });
    openRoute('widget-detail', {
      sourceIdentifier: identifier,
      sourceWidth: size.w,
      sourceHeight: size.h,
      title: widget.title,
      detailHtml: detail.html,
      dark: isDarkWidget(widget),
    });
  }

  // The page inside takes no touches, as it could otherwise swallow the press meant for the
  // Pressable. Label and hint promise the detail only once the page is ready.
  return (
    <Pressable
      role={pageButtonRole(ready)}
      aria-label={ready ? t('dash.openWidgetDetails', { name: widget.title }) : widget.title}
      accessibilityHint={ready ? t('dash.openWidgetDetailsHint') : undefined}
      style={({ pressed }) => ready && pressed && styles.pressed}
      onLayout={({ nativeEvent: { layout } }) => setSize({ w: layout.width, h: layout.height })}
      onPress={openDetail}
    >
      <PelmoraWidgetZoomSource identifier={identifier}>
        <View pointerEvents="none">
          <WidgetIsland {...page} onReady={onReady} />
        </View>
      </PelmoraWidgetZoomSource>
    </Pressable>
  );
}

function DesktopPreview({ widget, page, ready, onReady }: PreviewProps) {
  const t = useT();
  // The window's height less 260, held between 620 and 860: a window 1000 high gives 740, one of
  // 800 gives 620 and one of 1200 gives 860.
  const height = Math.min(860, Math.max(620, useWindowDimensions().height - 260));
  // Holds the document that was opened rather than a flag, so a new document closes the full view
  // by itself: its html no longer matches.
  const [openHtml, setOpenHtml] = useState('');
  const open = openHtml === page.html;
  // The detail page gets no onReady and needs none: the parent still holds the preview's document
  // as ready, so the toggle stays there to close the view again.
  return (
    <>
      {open ? (
        <View style={islandFrame(height)}>
          <WidgetIsland
            {...liveWidgetHtml(widget, { surface: 'desktop', presentation: 'detail' })}
            mode="detail"
            title={widget.title}
            surfaceColor={detailSurfaceColor(isDarkWidget(widget))}
          />
        </View>
      ) : (
        <WidgetIsland {...page} onReady={onReady} />
      )}
      {ready && (
        <TapButton
          label={t(open ? 'dash.closeWidgetDetails' : 'dash.openWidgetDetails', {
            name: widget.title,
          })}
          style={styles.toggle}
          onPress={() => setOpenHtml(open ? '' : page.html)}
        >
          <AppText style={styles.toggleText}>
            {t(open ? 'editor.closeDesktopDetail' : 'editor.openDesktopDetail')}
          </AppText>
          <View style={open && styles.turned}>
            <ChevronRightIcon size={14} color={colors.brand} />
          </View>
        </TapButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.92, transform: [{ scale: 0.995 }] },
  toggle: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
  },
  toggleText: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
  turned: { transform: [{ rotate: '90deg' }] },
});
