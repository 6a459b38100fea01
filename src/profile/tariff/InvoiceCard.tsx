/*
 * Shows what the next month costs in one of two states, chosen by invoiced. Before an invoice is
 * sent, the card reads as unpaid and has a button that calls onPay; afterwards it reads as waiting
 * and the button is gone. It changes nothing itself: the parent decides when it appears, works out
 * the sum and handles the press.
 */
import { StyleSheet, View } from 'react-native';
import { fmtDateFull } from '@/i18n/dates';
import { fmtMoney } from '@/i18n/numbers';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Button } from '@/ui/controls/Button';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { Billing } from './billing';

type Props = { billing: Billing; sum: number; onPay: () => void };

/** What next month costs, and paying it. */
export function InvoiceCard({ billing: { invoiced, paidUntil }, sum, onPay }: Props) {
  const t = useT();
  const date = useLocalized(fmtDateFull);
  const money = useLocalized(fmtMoney);
  // Without the button, no second payment can be started from here while an invoice waits. The
  // date in the unpaid caption can lie in the past, since an invoice is also due after the paid
  // time has ended.
  return (
    <RowGroup style={styles.card}>
      <View style={styles.invoice}>
        <AppText style={styles.title}>{t('mng.trf.invoiceTitle')}</AppText>
        <View style={styles.line}>
          <AppText tabular style={styles.sum}>
            {money(sum)}
          </AppText>
          <AppText style={[styles.status, invoiced ? styles.sent : styles.unpaid]}>
            {t(invoiced ? 'mng.trf.awaiting' : 'mng.trf.unpaid')}
          </AppText>
        </View>
        <AppText variant="caption">
          {invoiced
            ? t('mng.trf.awaitingNote')
            : t('mng.trf.invoiceCaption', { date: date(paidUntil) })}
        </AppText>
        {!invoiced && <Button label={t('mng.trf.payBtn')} onPress={onPay} style={styles.pay} />}
      </View>
    </RowGroup>
  );
}

/**
 * Hiding the overflow lets the rounded corners clip the background of the status, which is a text
 * and not a view.
 */
const styles = StyleSheet.create({
  card: { marginTop: 14 },
  invoice: { gap: 6, padding: 16 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  sum: { fontFamily: fonts.bodyBold, fontSize: 22 },
  status: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 9,
    overflow: 'hidden',
    fontFamily: fonts.bodySemi,
    fontSize: 12,
  },
  unpaid: { color: colors.warnInk, backgroundColor: colors.warnSoft },
  sent: { color: colors.brand, backgroundColor: colors.brandSoft },
  pay: { marginTop: 8 },
});
