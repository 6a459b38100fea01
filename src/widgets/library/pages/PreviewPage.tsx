/*
 * Presents one library item in full: its title and origin, a warning about missing sources, a
 * preview, the description and the required sources. A still picture stands in until `live.widget`
 * arrives, and then LivePreview takes its place. LivePreview compares the html that last reported
 * ready with the current html, and lets a press through to the detail page only when they match.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { pageButtonRole } from '../../host/page/pageButtonRole';
import { WidgetIsland } from '../../host/WidgetIsland';
import { liveWidgetHtml } from '../../live/liveWidgetHtml';
import { isAvailable, type LibraryItem } from '../libraryItem';
import { useLibraryTexts } from '../libraryTexts';
import type { LiveItem } from '../useLiveItem';
import { PlugIcon } from './marks';
import { SourcesCard } from './SourcesCard';
import { Thumbnail } from './Thumbnail';

/**
 * The live widget is handed in, so this page neither starts nor retries its loading.
 */
type Props = { orgId: string; item: LibraryItem; live: LiveItem; onOpenDetail: () => void };

export function PreviewPage({ orgId, item, live, onOpenDetail }: Props) {
  const t = useT();
  const texts = useLibraryTexts();
  // An item without a description carries an empty string, not null, hence the comparison below.
  // SourcesCard is left out when nothing is required, as it would show little more than its title.
  return (
    // It may hold no control, and a keyboard could not scroll it then.
    <SheetScroll tabIndex={0}>
      <Private style={styles.column}>
        <View style={styles.heading}>
          <AppText role="heading" style={listGroupTitle}>
            {item.title}
          </AppText>
          <AppText style={styles.origin}>{texts.origin(item)}</AppText>
        </View>
        {!isAvailable(item) && (
          <View style={styles.warning}>
            <PlugIcon size={18} />
            <AppText style={styles.warningText}>
              {t('dashEditor.lib.cannotAdd', {
                names: item.missing.map(texts.pluginName).join(', '),
              })}
            </AppText>
          </View>
        )}
        {live.widget ? (
          <LivePreview widget={live.widget} onOpen={onOpenDetail} />
        ) : (
          <StillPreview orgId={orgId} thumb={item.thumb} loading={live.loading} />
        )}
        {item.description !== '' && (
          <AppText style={styles.description}>{item.description}</AppText>
        )}
        {item.required.length > 0 && <SourcesCard item={item} />}
      </Private>
    </SheetScroll>
  );
}

type StillProps = { orgId: string; thumb: LibraryItem['thumb']; loading: boolean };

function StillPreview({ orgId, thumb, loading }: StillProps) {
  // Null when the catalogue offers no thumbnail; a placeholder 220 high then holds the space.
  if (!thumb) return <Skeleton width="100%" height={220} />;
  // The spinner is positioned over the picture, so the layout doesn't shift when it goes away.
  return (
    <View style={styles.picture}>
      <Thumbnail orgId={orgId} thumb={thumb} size="card" />
      {loading && <RainbowSpinner style={styles.spinner} />}
    </View>
  );
}

/** A widget with live figures; it opens once its page is ready. */
export function LivePreview({ widget, onOpen }: { widget: LiveWidget; onOpen: () => void }) {
  const t = useT();
  // Built again on each render, but strings compare by value, so a render that gives the same html
  // leaves the preview ready.
  const page = liveWidgetHtml(widget);
  // Holds the html that became ready rather than a flag. When the widget's html changes, the two
  // differ at once and the preview stops opening until the new page reports; a boolean would have
  // to be reset by hand.
  const [readyHtml, setReadyHtml] = useState('');
  const opens = readyHtml === page.html;
  // The role and label follow `opens`, so a screen reader hears the invitation to open only when a
  // press will work. The inner view ignores pointer events, which leaves touches to the Pressable
  // instead of the widget's page.
  return (
    <Pressable
      role={pageButtonRole(opens)}
      aria-label={opens ? t('editor.openWidgetFull', { name: widget.title }) : widget.title}
      onPress={() => {
        // The handler is attached from the start, so an early press has to end here, before the
        // haptic suggests that something happened.
        if (!opens) return;
        tap();
        onOpen();
      }}
    >
      <View pointerEvents="none">
        <WidgetIsland {...page} onReady={() => setReadyHtml(page.html)} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14, padding: 16 },
  heading: { gap: 4 },
  origin: { fontSize: 13, color: colors.textSecondary },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: radii.control,
    backgroundColor: colors.warnSoft,
  },
  warningText: { flex: 1, fontSize: 14, lineHeight: 19, color: colors.warnInk },
  picture: { overflow: 'hidden', borderRadius: radii.card, backgroundColor: colors.card },
  spinner: { position: 'absolute', top: 14, right: 14 },
  description: { lineHeight: 21, color: colors.textSecondary },
});
