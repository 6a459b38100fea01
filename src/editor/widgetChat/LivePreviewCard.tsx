/*
 * Shows the edited widget in the collapsible frame, with two switches above it. The surface
 * belongs to the chat state, so a choice goes out through onSurface and comes back in the state;
 * the width is kept locally and only sizes the box around the preview. Before there is a widget, a
 * dashed placeholder takes the preview's place and the switches remain.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { WidgetSurface } from '@/api/dashboards/period';
import { useT } from '@/i18n/translate';
import { Segmented } from '@/ui/controls/Segmented';
import { PlusIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { radii } from '@/ui/tokens/shape';
import type { WidgetChatState } from '../widgetJob/widgetChatState';
import { ExpandableEditorPreview } from './ExpandableEditorPreview';
import { PreviewFrame } from './PreviewFrame';

/**
 * The starting widths below, 328 and 980, must be among these, or the switch would have no option
 * matching its value.
 */
const PREVIEW_WIDTHS = { mobile: [328, 343, 358, 398], desktop: [740, 980] };
/**
 * Equals the largest mobile width, so the scroll indicator is left out up to 398 and shown at 740
 * and 980.
 */
const WIDEST_PHONE = 398;

type Props = {
  state: WidgetChatState;
  dashboard: string;
  onSurface: (surface: WidgetSurface) => void;
  onVersions: () => void;
};

/** The widget with live figures, on a chosen surface and at a chosen width. */
export function LivePreviewCard({
  state: { widget, widgetId, surface, versions },
  dashboard,
  onSurface,
  onVersions,
}: Props) {
  const t = useT();
  // One width per surface: after choosing 740 on desktop, then going to mobile and back, 740 is
  // still chosen.
  const [widths, setWidths] = useState({ mobile: 328, desktop: 980 });
  const width = widths[surface];
  // The id decides the caption and the widget decides the preview, so a draft can be previewed and
  // still be labelled as not on the dashboard.
  const caption = widgetId
    ? t('editor.dashboardName', { name: dashboard })
    : t('editor.draftNotOnDashboard');
  // Keyed by surface, the width switch and the preview start afresh when the surface changes, so a
  // measured size, a ready mark or an open detail view of one surface doesn't carry over to the
  // other.
  return (
    <PreviewFrame
      head={
        <AppText variant="caption" numberOfLines={1}>
          {caption}
        </AppText>
      }
      version={versions.length}
      onVersions={onVersions}
    >
      <Choice label={t('editor.previewSurfaceLabel')}>
        <Segmented<WidgetSurface>
          compact
          value={surface}
          onChange={onSurface}
          options={[
            { value: 'mobile', label: t('editor.previewSurfaceMobile') },
            { value: 'desktop', label: t('editor.previewSurfaceDesktop') },
          ]}
        />
      </Choice>
      <Choice label={t('editor.previewWidthLabel')}>
        <Segmented
          key={surface}
          compact
          value={width}
          options={PREVIEW_WIDTHS[surface].map((value) => ({ value, label: `${value} px` }))}
          onChange={(chosen) => setWidths({ ...widths, [surface]: chosen })}
        />
      </Choice>
      {widget ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={width > WIDEST_PHONE}
          contentContainerStyle={styles.stage}
        >
          <View style={{ width }}>
            <ExpandableEditorPreview key={surface} widget={widget} surface={surface} />
          </View>
        </ScrollView>
      ) : (
        <View style={styles.placeholder}>
          <PlusIcon />
          <AppText variant="caption" style={styles.hint}>
            {t('editor.createPlaceholderHint')}
          </AppText>
        </View>
      )}
    </PreviewFrame>
  );
}

function Choice({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.choice}>
      <AppText variant="caption">{label}</AppText>
      {children}
    </View>
  );
}

/**
 * flexGrow lets the stage fill the scroll view, so a narrow preview is centred, while a wider one
 * outgrows it and scrolls.
 */
const styles = StyleSheet.create({
  choice: { gap: 4 },
  stage: { flexGrow: 1, justifyContent: 'center' },
  placeholder: {
    height: 108,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 12,
    opacity: 0.6,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.brand,
    borderRadius: radii.control,
  },
  hint: { textAlign: 'center' },
});
