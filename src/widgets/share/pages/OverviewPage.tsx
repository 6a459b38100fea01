/*
 * Shows the root page of the sheet: the period and expiry of the link to be created, the button
 * that creates it, and the existing links as children. The sheet owns the form, so chips report a
 * choice through onExpiry and the cards only ask for the period or expiry page. What is shown
 * follows from the form, the `creating` flag and the current time.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PublicLinkExpiry } from '@/api/dashboards/dashboardShares';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { expiryMoment } from '../customExpiry';
import { canCreate, type LinkForm } from '../linkForm';
import { labelForSelection, periodLine } from '../linkPeriod';
import { timeStamp } from '../publicLink';
import { pageStyles } from './pageStyles';
import { CardButton, LinkBadge, RadioChip } from './pieces';

/**
 * Each pair holds the value stored in the form and the key of its text, in display order. `as
 * const` keeps the values literal, which onExpiry's type needs.
 */
const SHARE_EXPIRY_CHOICES = [
  ['forever', 'dash.shareExpiryForever'],
  ['day', 'dash.shareExpiryDay'],
  ['week', 'dash.shareExpiryWeek'],
  ['month', 'dash.shareExpiryMonth'],
  ['custom', 'dash.shareExpiryCustom'],
] as const;

type Props = {
  form: LinkForm;
  dashboardName: string;
  organizationName: string;
  /**
   * Disables the button, so that a second press cannot create another link while the first request
   * runs.
   */
  creating: boolean;
  /**
   * Choosing 'custom' changes only the form. The expiry page opens from the card that then
   * appears, or from Create when the chosen moment has passed.
   */
  onExpiry: (expiry: PublicLinkExpiry) => void;
  onOpenPeriod: () => void;
  onOpenExpiry: () => void;
  onCreate: () => void;
  /** The existing links. */
  children: ReactNode;
};

export function OverviewPage({ form, creating, onExpiry, ...props }: Props) {
  const t = useT();
  // Only decides whether the button is enabled. The sheet checks again with a fresh time when it
  // is pressed.
  const now = useMinute();
  const labelOf = useLocalized(labelForSelection);
  const stamp = useLocalized(timeStamp);
  // The label that came with the dashboard wins while it is there; after another period is applied
  // it is undefined and the text is built from the selection.
  const label = form.label ?? labelOf(form.selection);
  const period = useLocalized(periodLine)(form.selection, label);
  // The custom moment stays in the form while another chip is chosen, so coming back to 'custom'
  // shows the same day and hour again.
  return (
    <>
      <SheetScroll contentContainerStyle={pageStyles.page}>
        <CardButton label={t('dash.sharePeriodChange', { period })} onPress={props.onOpenPeriod}>
          <LinkBadge />
          <Private style={pageStyles.texts}>
            <AppText numberOfLines={1} style={pageStyles.title}>
              {props.dashboardName}
            </AppText>
            <AppText
              numberOfLines={1}
              style={pageStyles.sub}
            >{`${props.organizationName} · ${t(`period.${form.selection.period}`)}`}</AppText>
            <AppText style={[pageStyles.title, styles.period]}>{label}</AppText>
          </Private>
        </CardButton>
        <AppText style={[pageStyles.sub, styles.below]}>{t('dash.shareLiveDataHint')}</AppText>

        <AppText role="heading" style={pageStyles.heading}>
          {t('dash.shareExpiryTitle')}
        </AppText>
        <ScrollView
          horizontal
          role="radiogroup"
          showsHorizontalScrollIndicator={false}
          style={styles.rail}
          contentContainerStyle={styles.chips}
        >
          {SHARE_EXPIRY_CHOICES.map(([expiry, text]) => (
            <RadioChip
              key={expiry}
              label={t(text)}
              checked={expiry === form.expiry}
              onChoose={() => onExpiry(expiry)}
            />
          ))}
        </ScrollView>
        {form.expiry === 'custom' && (
          <CardButton onPress={props.onOpenExpiry} style={styles.below}>
            <View style={pageStyles.texts}>
              <AppText style={pageStyles.sub}>{t('dash.shareUntilLabel')}</AppText>
              <AppText style={pageStyles.title}>
                {stamp(expiryMoment(form.custom).getTime())}
              </AppText>
            </View>
          </CardButton>
        )}

        <AppText role="heading" style={pageStyles.heading}>
          {t('dash.shareActiveTitle')}
        </AppText>
        {props.children}
      </SheetScroll>
      <SheetFooter
        label={t(creating ? 'dash.shareCreating' : 'dash.shareCreate')}
        haptic={false}
        disabled={creating || !canCreate(form, now)}
        onPress={props.onCreate}
      />
    </>
  );
}

/**
 * The rail's side padding of 20 gives back what its margin of -20 takes, so the first chip starts
 * where it would without either. `flexGrow: 0` keeps the horizontal scroller from taking spare
 * height.
 */
const styles = StyleSheet.create({
  period: { color: colors.brand },
  below: { marginTop: 10 },
  // To the sheet's edges, so that a cut-off chip shows that the rail scrolls.
  rail: { flexGrow: 0, marginHorizontal: -20 },
  chips: { gap: 8, paddingHorizontal: 20 },
});
