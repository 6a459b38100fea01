/*
 * Shows one live widget at full size under its title. liveWidgetHtml turns the widget into page
 * data, which is spread into the WidgetIsland that displays it.
 */
import { StyleSheet, View } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { radii } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { detailSurfaceColor } from '../../detail/chrome/surface';
import { WidgetIsland } from '../../host/WidgetIsland';
import { liveWidgetHtml } from '../../live/liveWidgetHtml';
import { isDarkWidget } from '../../live/widgetAppearance';

export function DetailPage({ title, widget }: { title: string; widget: LiveWidget }) {
  // These props are spread first on the island, so the explicit mode, title and surface colour win
  // over fields of the same name.
  const page = liveWidgetHtml(widget, {
    presentation: 'detail',
    detailTopInset: 16,
    detailBottomInset: 20,
  });
  return (
    <Private style={styles.page}>
      <AppText role="heading" style={listGroupTitle}>
        {title}
      </AppText>
      <View style={styles.frame}>
        <WidgetIsland
          {...page}
          mode="detail"
          title={title}
          surfaceColor={detailSurfaceColor(isDarkWidget(widget))}
        />
      </View>
    </Private>
  );
}

/**
 * The page and the frame both flex, so the widget gets the height left under the heading; the
 * frame clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 14, padding: 16 },
  frame: { flex: 1, overflow: 'hidden', borderRadius: radii.card },
});
