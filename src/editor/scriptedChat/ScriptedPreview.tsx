/*
 * Shows the scripted widget's current document with its title, where it is placed and, if the last
 * step changed the document, a switch between before and after. Each new result also starts a
 * timer, after which the rendered area is captured and stored as the widget's thumbnail. Versions
 * and placements are only signalled to the parent, which opens the sheets.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { viewCapture } from '@/platform/display/viewCapture';
import { Chip } from '@/ui/controls/Chip';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { WidgetIsland } from '@/widgets/host/WidgetIsland';
import { placementsCount, TOP_DISHES_ID } from '../demo/demoDashboard';
import { setWidgetThumb } from '../demo/localChanges';
import { TapButton } from '../TapButton';
import { PreviewFrame } from '../widgetChat/PreviewFrame';
import { currentVersion, type ScriptedWidget, type ScriptTarget } from './script';

/**
 * Counted from the latest result, leaving the document time to draw before it is captured.
 */
const SNAPSHOT_SETTLE_MS = 1200;

type Props = {
  target: ScriptTarget;
  widget: ScriptedWidget;
  /** Each new result is captured as the widget's thumbnail. */
  results: number;
  dashboard: string;
  /**
   * Only changes the caption under the title, and only while the widget is on at most one
   * dashboard; with more, a link with their count replaces the caption.
   */
  isDraft: boolean;
  onVersions: () => void;
  onPlacements: () => void;
};

export function ScriptedPreview({
  target,
  widget,
  results,
  dashboard,
  isDraft,
  onVersions,
  onPlacements,
}: Props) {
  const t = useT();
  const { html, beforeHtml, height } = widget;
  const v = currentVersion(widget.versions);
  const existing = target.kind === 'widget' ? target.widget : null;
  // A widget being created has no placements and counts as 0, so it gets the caption and not the
  // link.
  const places = existing ? placementsCount(existing.placements) : 0;
  /** The version whose predecessor is on show; the next version shows itself again. */
  const [beforeOf, setBeforeOf] = useState(0);
  // Pressing "before" at version 4 stores 4. When version 5 arrives, 4 no longer matches and the
  // new document shows without any reset. 0 is free to mean "after", since results are numbered
  // from 1.
  const showsBefore = beforeOf === v;

  // The view it points to has collapsable={false}, because Android may otherwise flatten a plain
  // wrapper away and leave no native view to capture.
  const stage = useRef<ComponentRef<typeof View>>(null);
  // A widget being created has no id of its own yet, so its thumbnail is stored under the fixed
  // demo id.
  const id = existing?.id ?? TOP_DISHES_ID;
  useEffect(() => {
    // Opening the editor alone captures nothing; the count has to rise first.
    if (results === 0) return undefined;
    const timer = setTimeout(() => {
      // The view is absent while there is no document. A failed capture or an empty address is
      // ignored, and no thumbnail is set then.
      if (stage.current)
        viewCapture.capture(stage.current).then(
          (uri) => uri && setWidgetThumb(id, uri),
          () => {},
        );
    }, SNAPSHOT_SETTLE_MS);
    // Two results 500 ms apart lead to one capture, 1200 ms after the second. Leaving the screen
    // cancels a waiting one too.
    return () => clearTimeout(timer);
  }, [results, id]);

  // Must stay below the hooks, as React needs them called in the same order on every render, also
  // when the first document appears.
  if (html === null) return null;
  return (
    <View style={styles.place}>
      <PreviewFrame
        version={v}
        onVersions={onVersions}
        head={
          <>
            <AppText numberOfLines={1} style={styles.title}>
              {existing?.title ?? t('editor.newWidgetTitle')}
            </AppText>
            {places <= 1 && (
              <AppText variant="caption" numberOfLines={1}>
                {isDraft
                  ? t('editor.draftNotOnDashboard')
                  : t('editor.dashboardName', { name: dashboard })}
              </AppText>
            )}
          </>
        }
        link={
          places > 1 && (
            <TapButton style={styles.link} onPress={onPlacements}>
              <AppText
                variant="caption"
                style={styles.linkText}
              >{`${t('editor.onDashboardsCount', { n: places })} ›`}</AppText>
            </TapButton>
          )
        }
      >
        {beforeHtml !== null && beforeHtml !== html && (
          <View style={styles.chips}>
            <Chip
              label={t('editor.beforeVersion', { v: v - 1 })}
              selected={showsBefore}
              onPress={() => setBeforeOf(v)}
            />
            <Chip
              label={t('editor.afterVersion', { v })}
              selected={!showsBefore}
              onPress={() => setBeforeOf(0)}
            />
          </View>
        )}
        <View ref={stage} collapsable={false}>
          <WidgetIsland html={(showsBefore && beforeHtml) || html} height={height} />
        </View>
      </PreviewFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 16, paddingTop: 12 },
  title: { fontFamily: fonts.bodySemi },
  link: { alignSelf: 'flex-start' },
  linkText: { color: colors.brand },
  chips: { flexDirection: 'row', gap: 8 },
});
