/*
 * Shows one organisation's subscription in the demo and lets the user pay for another month. The
 * monthly sum is worked out on each render from the number of locations, while the paid time, the
 * card and the history come from the demo's store. The invoice card opens the payment sheet, and
 * the method picked there goes to pay. That edits the store through functions that return a new
 * billing, which reaches the page again through useBilling.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fmtDateFull } from '@/i18n/dates';
import { fmtMoney } from '@/i18n/numbers';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useOrgs } from '@/session/organisations';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { RowGroup } from '@/ui/lists/RowGroup';
import { PushPage } from '@/ui/screen/PushPage';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { isInvoiceDue, isOverdue, payByCard, sendInvoice, type PaymentMethod } from './billing';
import { changeBilling, DEMO_CARD, LOCATION_PRICE, useBilling } from './demoBilling';
import { InvoiceCard } from './InvoiceCard';
import { PaymentHistory } from './PaymentHistory';
import { PaySheet } from './PaySheet';
import { RenewalCard } from './RenewalCard';

/** The offline demo's subscription, which pretends to be paid: never show it where there is a service. */
export function DemoTariff({ orgId, onBack }: { orgId: string; onBack: () => void }) {
  const t = useT();
  const date = useLocalized(fmtDateFull);
  const money = useLocalized(fmtMoney);
  // The overdue and due checks read this clock, while a payment takes a fresh time of its own.
  const now = useMinute();
  const billing = useBilling(orgId);
  // An organisation that isn't in the list counts as having no locations, which makes the sum 0.
  const locations = useOrgs().find(({ id }) => id === orgId)?.pointsCount ?? 0;
  const [paying, setPaying] = useState(false);
  // With 3 locations at 15,000 each this gives 45,000.
  const sum = locations * LOCATION_PRICE;
  const paidUntil = date(billing.paidUntil);

  function pay(method: PaymentMethod) {
    setPaying(false);
    if (method === 'invoice') {
      // An invoice leaves paidUntil as it was; only the card branch moves it forward.
      changeBilling(orgId, (old) => sendInvoice(old, sum, new Date()));
      return notifySaved(t('mng.trf.invoiceToast'));
    }
    // The toast needs the billing that the store hands back, because the paidUntil of this render
    // is still the old date.
    const paid = changeBilling(orgId, (old) => payByCard(old, DEMO_CARD, sum, new Date()));
    notifySaved(t('mng.trf.paidToast', { date: date(paid.paidUntil) }));
  }

  // The invoice and the renewal never show together: isInvoiceDue is false as long as a card is
  // set.
  return (
    <PushPage title={t('screen.tariff')} onBack={onBack}>
      <RowGroup>
        <View style={styles.subscription}>
          <AppText variant="caption">{t('mng.trf.subTitle')}</AppText>
          <AppText tabular style={styles.sum}>
            {t('mng.trf.perMonth', { sum: money(sum) })}
          </AppText>
          <AppText variant="caption">
            {t('mng.trf.formula', { n: locations, price: money(LOCATION_PRICE) })}
          </AppText>
          {isOverdue(billing, now) ? (
            <AppText style={styles.overdue}>{t('mng.trf.overdue', { date: paidUntil })}</AppText>
          ) : (
            <AppText style={styles.paid}>{t('mng.trf.paidUntil', { date: paidUntil })}</AppText>
          )}
        </View>
      </RowGroup>
      {isInvoiceDue(billing, now) && (
        <InvoiceCard billing={billing} sum={sum} onPay={() => setPaying(true)} />
      )}
      {billing.card && <RenewalCard orgId={orgId} card={billing.card} />}
      <PaymentHistory payments={billing.history} />
      <PaySheet visible={paying} onClose={() => setPaying(false)} onPick={pay} />
    </PushPage>
  );
}

const styles = StyleSheet.create({
  subscription: { gap: 4, padding: 16 },
  sum: { fontFamily: fonts.bodyBold, fontSize: 24, lineHeight: 30 },
  paid: { marginTop: 8, fontFamily: fonts.bodySemi, color: colors.ok },
  overdue: { marginTop: 8, fontFamily: fonts.bodySemi, color: colors.bad },
});
