/*
 * Shows a widget's page as a navigation screen, built from the route's params. The card's image
 * covers the page where the enlarged card would lie, until the page has reported ready and a short
 * linger has passed. The same report moves the screen reader's focus to the close button and
 * announces the detail. Editing goes through the offered editor's layer or, without one, through a
 * button that opens the editor route.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import type { RouteParams } from '@/lib/routes';
import { announce } from '@/platform/accessibility/announce';
import { focusForScreenReader } from '@/platform/accessibility/screenReaderFocus';
import { PelmoraWidgetZoomAlignmentTarget } from '@/platform/system/nativeWidgets';
import { Private } from '@/ui/feedback/Private';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { WidgetIsland } from '../host/WidgetIsland';
import {
  DetailCloseButton,
  useCloseButtonPlace,
  type CloseButtonRef,
} from './chrome/DetailCloseButton';
import { DetailEditFab } from './chrome/DetailEditFab';
import { detailSurfaceColor, useDetailStatusBar } from './chrome/surface';
import { SurfaceGradientFill } from './chrome/SurfaceGradientFill';
import type { DetailEditor } from './detailEditor';
import { useDetailEditor } from './useDetailEditor';

/** The card's image outlasts the page's ready report by this long, to cover its first paint. */
const SNAPSHOT_LINGER_MS = 80;

type Props = {
  params: RouteParams['widget-detail'];
  /**
   * Only `goBack` is needed, so the host doesn't have to be a stack navigator.
   */
  navigation: { goBack: () => void };
  editor?: DetailEditor;
};

/** One widget as a screen of its own: pushed on the stack, or shown over a sheet. */
export function WidgetDetailScreen({ params, navigation, editor: offered }: Props) {
  const { widgetId, title, dark, surfaceGradient, snapshotUri, editorQuery, dashboardId } = params;
  const t = useT();
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // A screen loses focus as soon as its closing transition starts.
  const focused = useScreenFocused();
  const closeButton = useRef<CloseButtonRef>(null);
  const closePlace = useCloseButtonPlace();
  const [ready, setReady] = useState(false);
  // Goes from false to true once: the card's image never returns after the page has taken over.
  const [handedOver, setHandedOver] = useState(false);
  // A route without an `editorQuery` can't be edited, so the offered editor is withheld from it.
  const editor = useDetailEditor(editorQuery ? offered : undefined, widgetId, title);
  // Tied to the focus, the status bar turns dark again while the screen is closing, not after it
  // has gone.
  useDetailStatusBar(dark && focused);

  const announcement = t('dash.widgetDetailsAnnouncement', { name: title });
  useEffect(() => {
    if (!ready) return undefined;
    focusForScreenReader(closeButton.current);
    announce(announcement);
    // The cleanup clears this timer, so a screen that is left within the 80 ms gets no late state
    // update.
    const timer = setTimeout(() => setHandedOver(true), SNAPSHOT_LINGER_MS);
    return () => clearTimeout(timer);
  }, [ready, announcement]);

  const surface = detailSurfaceColor(dark);
  // A card 180 wide in a window 360 wide gives 2. With a top inset of 48, a card padding of 16 and
  // a height of 150, the enlarged card starts at 48 − 32 = 16 and is 300 high. The padding is
  // subtracted so that the card's content, not its edge, meets the inset. `Math.max` keeps a width
  // of 0 from dividing by zero.
  const scale = window.width / Math.max(1, params.sourceWidth);
  /** Where the card lies once it has grown to the window's width. */
  const alignment = [
    styles.aligned,
    {
      top: top - (params.sourcePaddingTop ?? 0) * scale,
      height: Math.min(window.height, params.sourceHeight * scale),
    },
  ];
  // Serves the fallback button, which appears only when the editor supplies no layer and both
  // `widgetId` and `editorQuery` are set.
  const edit = () =>
    openRoute('ai-editor', { query: editorQuery, dashboardId, focusWidgetId: widgetId });

  // Touches are refused once the focus is lost, so a second tap during the closing transition
  // can't go back twice. The order of the children is the order of drawing: the image has to
  // follow the page to cover it, and the close button comes last to stay above the image and the
  // editor's layer. Over a gradient the page's surface is transparent, or it would hide the
  // gradient.
  return (
    <View
      testID="widget-detail"
      accessibilityViewIsModal
      pointerEvents={focused ? 'auto' : 'none'}
      style={[styles.fill, { backgroundColor: surface }]}
    >
      {surfaceGradient && <SurfaceGradientFill gradient={surfaceGradient} />}
      <PelmoraWidgetZoomAlignmentTarget identifier={params.sourceIdentifier}>
        <View collapsable={false} pointerEvents="none" style={alignment} />
      </PelmoraWidgetZoomAlignmentTarget>
      <Animated.View style={[absoluteFill, editor.shiftStyle]}>
        <WidgetIsland
          mode="detail"
          title={title}
          html={params.detailHtml}
          height={window.height}
          widgetId={widgetId}
          commentPort={editor.port}
          surfaceColor={surfaceGradient ? 'transparent' : surface}
          onReady={() => setReady(true)}
        />
      </Animated.View>
      {snapshotUri && !handedOver ? (
        <Private pointerEvents="none" style={alignment}>
          <Image source={{ uri: snapshotUri }} resizeMode="stretch" style={styles.fill} />
        </Private>
      ) : null}
      {editor.layer ?? (widgetId && editorQuery ? <DetailEditFab onPress={edit} /> : null)}
      <DetailCloseButton
        raised
        ref={closeButton}
        label={t('dash.closeWidgetDetails', { name: title })}
        style={closePlace}
        onPress={() => {
          tap();
          navigation.goBack();
        }}
      />
    </View>
  );
}

/**
 * `aligned` gives the window's width through `left` and `right`; `top` and `height` are added
 * where the scale is known.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  aligned: { position: 'absolute', left: 0, right: 0 },
});
