/*
 * Shows one link with its figures, its origin and its visits, and offers to share or revoke it.
 * Data comes in through props: the link itself, and the store's state for the visits and a running
 * revocation. The page loads nothing on mount, because the sheet starts the first visit load as it
 * opens the page; later loads go through onLoadVisits.
 */
import { StyleSheet, View } from 'react-native';
import { fmtNumber } from '@/i18n/numbers';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { FittingText } from '@/platform/display/fittingText';
import { Private } from '@/ui/feedback/Private';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { radii } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { periodLine } from '../linkPeriod';
import { linkExpiry, timeStamp, type PublicLink } from '../publicLink';
import type { LinksState } from '../publicLinks';
import { pageStyles } from './pageStyles';
import { LinkBadge, ShareButton } from './pieces';
import { VisitList } from './VisitList';

type Props = {
  /**
   * The sheet looks this up in the store's list at each render, so the figures follow the store.
   * Once the link is gone from the list, the copy the page was opened with is used.
   */
  link: PublicLink;
  dashboardName: string;
  /**
   * Only `visits` and `revoking` are read here. `revoking` sets the footer button to loading while
   * the request runs.
   */
  state: LinksState;
  onLoadVisits: (more: boolean) => void;
  /**
   * Does not revoke at once: the sheet asks for confirmation first and turns back to the overview
   * only on success.
   */
  onRevoke: () => void;
};

export function DetailPage({ link, dashboardName, state, onLoadVisits, onRevoke }: Props) {
  const t = useT();
  const period = useLocalized(periodLine)(link.selection);
  const expiry = useLocalized(linkExpiry)(link);
  const createdAt = useLocalized(timeStamp)(link.createdAt);
  // The creator falls back with `||` and not `??`, so an empty name gets the substitute text as
  // well as a missing one.
  return (
    <>
      <SheetScroll contentContainerStyle={pageStyles.page}>
        <View style={pageStyles.card}>
          <LinkBadge />
          <Private style={pageStyles.texts}>
            <AppText numberOfLines={1} style={pageStyles.title}>
              {dashboardName}
            </AppText>
            <AppText style={pageStyles.sub}>{period}</AppText>
          </Private>
          <ShareButton link={link} dashboardName={dashboardName} />
        </View>
        <View style={styles.figures}>
          <Figure value={fmtNumber(link.views)} label={t('dash.shareViewsShort')} />
          <Figure wide value={expiry} label={t('dash.shareAccessLabel')} />
        </View>

        <AppText role="heading" style={pageStyles.heading}>
          {t('dash.shareInfoTitle')}
        </AppText>
        <Fact label={t('dash.shareCreatedAt')} value={createdAt} />
        <Private>
          <Fact
            label={t('dash.shareCreatedBy')}
            value={link.createdBy || t('dash.shareUnknownCreator')}
          />
        </Private>

        <AppText role="heading" style={pageStyles.heading}>
          {t('dash.shareVisitsTitle')}
        </AppText>
        <VisitList link={link} status={state.visits} onLoad={onLoadVisits} />
      </SheetScroll>
      <SheetFooter
        variant="danger"
        label={t('dash.shareRevoke')}
        loading={state.revoking}
        onPress={onRevoke}
      />
    </>
  );
}

/**
 * A wide figure takes 1.7 parts of the row against 1, about 63 to 37 per cent, which leaves the
 * expiry text more room than the view count. The value may shrink to 58 per cent of its font size
 * before it no longer fits.
 */
function Figure({ value, label, wide }: { value: string; label: string; wide?: boolean }) {
  return (
    <View style={[styles.figure, wide && styles.wide]}>
      <FittingText minimumFontScale={0.58} style={styles.value}>
        {value}
      </FittingText>
      <AppText style={pageStyles.sub}>{label}</AppText>
    </View>
  );
}

/**
 * Only the value may shrink, and it has one line, so a long creator name is cut off while the
 * label keeps its width.
 */
function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.fact}>
      <AppText style={styles.factLabel}>{label}</AppText>
      <AppText variant="bodyMedium" numberOfLines={1} style={styles.factValue}>
        {value}
      </AppText>
    </View>
  );
}

/**
 * `minWidth: 0` lets a figure get narrower than its content, so a long value cannot upset the
 * split of the row.
 */
const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: 10, marginTop: 10 },
  figure: {
    flex: 1,
    minWidth: 0,
    gap: 2,
    padding: 14,
    borderRadius: radii.card,
    backgroundColor: colors.bg,
  },
  wide: { flex: 1.7 },
  value: { ...listGroupTitle, lineHeight: 26 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, paddingVertical: 7 },
  factLabel: { color: colors.textSecondary },
  factValue: { flexShrink: 1 },
});
