/*
 * Builds the demo dashboard once per period and lists the widgets, followed by template
 * thumbnails. The widget held in state decides the view: null shows the list, and a pressed title
 * replaces it with the chat.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { TemplateThumb } from '@/editor/catalog/TemplateThumb';
import { DEFAULT_QUERY } from '@/editor/demo/defaultQuery';
import { buildDashboardFor, type DemoWidget } from '@/editor/demo/demoDashboard';
import { AssistantChat } from '@/editor/scriptedChat/AssistantChat';
import { Chip } from '@/ui/controls/Chip';
import { ConfirmHost } from '@/ui/feedback/ConfirmHost';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { WidgetIsland } from '@/widgets/host/WidgetIsland';

/**
 * `as const` keeps the literal types, so that each entry can stand in for the query's period. The
 * order here is the order on the page.
 */
const PERIODS = ['day', 'week', 'month', 'custom'] as const;

/** The offline demo's widgets; a title opens the scripted editor on its widget. */
export default function DemoDashboardsSection() {
  const [widget, setWidget] = useState<DemoWidget | null>(null);
  // This early return has to stay below the useState call, because hooks must run in the same
  // order on every render.
  if (widget) {
    // The confirmation and toast hosts are mounted only beside the chat, not with the list.
    return (
      <>
        <AssistantChat target={{ kind: 'widget', widget }} dashboard={DEFAULT_QUERY.dashboard} />
        <ConfirmHost />
        <ToastHost />
      </>
    );
  }
  // Widget keys join the period and the id, so an id that recurs in another period doesn't clash.
  // The six thumbnail kinds are drawn twice, light then dark, with keys such as "kpifalse" and
  // "kpitrue".
  return (
    <ScrollView
      contentContainerStyle={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 }}
    >
      {PERIODS.flatMap((period) =>
        buildDashboardFor({ ...DEFAULT_QUERY, period }).map((shown) => (
          <View key={period + shown.id} style={{ width: '100%', maxWidth: 370, gap: 6 }}>
            <Chip label={shown.title} onPress={() => setWidget(shown)} />
            <WidgetIsland html={shown.html} height={shown.height} />
          </View>
        )),
      )}
      {[false, true].flatMap((dark) =>
        ['kpi', 'bars', 'line', 'list', 'donut', 'insight'].map((kind) => (
          <TemplateThumb key={kind + dark} kind={kind} dark={dark} />
        )),
      )}
    </ScrollView>
  );
}
