/*
 * Renders one tappable catalog row: a picture, the title, an optional period badge and
 * description, and a mark at the end for an item already added. The picture is the item's stored
 * thumbnail if it has one, else a snapshot looked up by the item's key, else a drawn glyph. The
 * card holds no state of its own and reports a press to its parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { widgets } from '@/api/dashboards/widgets';
import { useAuthorizedImage } from '@/composer/images/useAuthorizedImage';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon, ChevronRightIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc, rowCard } from '@/ui/tokens/shape';
import { useWidgetThumb } from '../demo/localChanges';
import { TapButton } from '../TapButton';
import type { EditorCatalogItem } from './catalogRows';
import { TemplateThumb } from './TemplateThumb';

/**
 * A custom period shares the month's label. The type promises a text for every string, but an
 * unlisted period gives undefined at run time, so the badge is checked before it is drawn.
 */
const PERIOD_BADGES: Record<string, TextKey> = {
  day: 'dash.ai.period.day',
  week: 'dash.ai.period.week',
  month: 'dash.ai.period.month',
  custom: 'dash.ai.period.month',
};

type Props = { orgId: string; item: EditorCatalogItem; added: boolean; onPress: () => void };

export function CatalogCard({ orgId, item, added, onPress }: Props) {
  const t = useT();
  const { thumb } = item;
  // Called even when the item has a thumbnail, because hooks must run in the same order on every
  // render.
  const snapshot = useWidgetThumb(item.key);
  const uri = thumb
    ? widgets.thumbnailUrl(orgId, thumb.dashboardId, thumb.widgetId, thumb.versionId)
    : snapshot;
  // A missing or unlisted period type finds no entry, and the card then has no badge.
  const badge = PERIOD_BADGES[item.periodType ?? ''];
  return (
    <TapButton style={styles.card} onPress={onPress}>
      {uri ? <Picture uri={uri} authorized={thumb !== null} /> : <TemplateThumb kind="kpi" />}
      <Private style={styles.texts}>
        <AppText numberOfLines={2} style={styles.title}>
          {item.title}
        </AppText>
        {badge && (
          <View style={styles.badge}>
            <AppText style={styles.badgeText}>{t(badge)}</AppText>
          </View>
        )}
        {item.description !== '' && (
          <AppText variant="caption" numberOfLines={2}>
            {item.description}
          </AppText>
        )}
      </Private>
      {added ? (
        <View style={styles.added}>
          <CheckIcon size={13} color={colors.ok} />
        </View>
      ) : (
        <ChevronRightIcon />
      )}
    </TapButton>
  );
}

/**
 * A component of its own, so that the image hook runs only when there is an address to load;
 * CatalogCard couldn't call it conditionally.
 */
function Picture({ uri, authorized }: { uri: string; authorized: boolean }) {
  // The flag is true for a thumbnail address built from the organisation's ids and false for a
  // snapshot, which is a different kind of address.
  const { source } = useAuthorizedImage(uri, authorized);
  return <Image source={source} resizeMode="cover" style={styles.picture} />;
}

const styles = StyleSheet.create({
  card: { ...rowCard, alignItems: 'center' },
  picture: {
    width: 104,
    height: 68,
    borderRadius: 14,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.bg,
  },
  texts: { flex: 1, gap: 5 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16, lineHeight: 20 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 9,
    backgroundColor: colors.brandSoft,
  },
  badgeText: { fontFamily: fonts.bodySemi, fontSize: 11, lineHeight: 15, color: colors.brand },
  added: {
    ...disc(26),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.okSoft,
  },
});
