/*
 * Shows one catalog item before it is added: its title, the best picture available, its
 * description and the dashboard it comes from. The parent loads the live widget and passes its
 * state in; BestPicture moves from a still or placeholder to the live widget when that arrives.
 * Pressing the live widget asks the parent for the full view.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { disc, radii } from '@/ui/tokens/shape';
import { groupLabelText, listGroupTitle } from '@/ui/tokens/textStyles';
import { LivePreview } from '@/widgets/library/pages/PreviewPage';
import { Thumbnail } from '@/widgets/library/pages/Thumbnail';
import type { LiveItem } from '@/widgets/library/useLiveItem';
import type { EditorCatalogItem } from './catalogRows';
import { NameTags } from './NameTags';
import { TemplateThumb } from './TemplateThumb';

type Props = { orgId: string; item: EditorCatalogItem; live: LiveItem; onOpenDetail: () => void };

export function CatalogPreview(props: Props) {
  // The props stay whole because BestPicture takes the same set.
  const { item, live } = props;
  const t = useT();
  // The setup note appears when there is neither a stored thumbnail nor a live widget, so it goes
  // away once the live one arrives.
  return (
    <SheetScroll>
      <Private style={styles.page}>
        <AppText role="heading" style={listGroupTitle}>
          {item.title}
        </AppText>
        <BestPicture {...props} />
        {item.description !== '' && (
          <AppText style={styles.description}>{item.description}</AppText>
        )}
        {!item.thumb && !live.widget && (
          <AppText variant="caption">{t('editor.previewSetupNote')}</AppText>
        )}
        <AppText style={groupLabelText}>{t('editor.publishedOnDashboardsHeading')}</AppText>
        <NameTags names={[item.dashboardName]} />
      </Private>
    </SheetScroll>
  );
}

/**
 * The order of the checks is the order of preference: live widget, stored thumbnail, skeleton,
 * glyph.
 */
function BestPicture({ orgId, item, live, onOpenDetail }: Props) {
  if (live.widget) return <LivePreview widget={live.widget} onOpen={onOpenDetail} />;
  if (item.thumb) {
    // The thumbnail stays visible during the load, with the spinner laid over its top right
    // corner.
    return (
      <View style={styles.still}>
        <Thumbnail orgId={orgId} thumb={item.thumb} size="preview" />
        {live.loading && (
          <View style={styles.spinner}>
            <RainbowSpinner size={20} />
          </View>
        )}
      </View>
    );
  }
  // Reached only by an item without a thumbnail, which has nothing to show until the load ends.
  if (live.loading) return <Skeleton width="100%" height={220} borderRadius={radii.card} />;
  // The scale is a transform and takes no room in the layout. The 50 high glyph is drawn 90 high,
  // which the container's height of 150 leaves space for.
  return (
    <View style={styles.glyph}>
      <TemplateThumb kind="kpi" scale={1.8} />
    </View>
  );
}

/**
 * `as const` keeps the literal types, without which the spread values would widen to string and
 * not fit the style types.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 14 },
  description: { lineHeight: 21, color: colors.textSecondary },
  still: { ...centred, minHeight: 260, overflow: 'hidden', borderRadius: radii.card },
  spinner: {
    ...centred,
    ...disc(34),
    position: 'absolute',
    top: 10,
    right: 10,
    backgroundColor: colors.card,
  },
  glyph: { ...centred, height: 150 },
});
