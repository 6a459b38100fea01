/*
 * Lists payments in the order given, each with its date, method, state and sum, or shows a
 * placeholder when there are none.
 */
import { StyleSheet } from 'react-native';
import { fmtDateFull } from '@/i18n/dates';
import { fmtMoney } from '@/i18n/numbers';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import type { Payment } from './billing';

export function PaymentHistory({ payments }: { payments: readonly Payment[] }) {
  const t = useT();
  const date = useLocalized(fmtDateFull);
  const money = useLocalized(fmtMoney);
  // Keys count down to 1 because new payments are put in front. Two payments have the keys 2 and
  // 1; a third comes in at the top with key 3, and the older rows keep theirs. With the plain
  // index as key, each older row would change its key at every payment.
  return (
    <>
      <GroupLabel>{t('mng.trf.historySection')}</GroupLabel>
      {payments.length === 0 ? (
        <EmptyState
          compact
          image={EMPTY_IMAGES.payments}
          title={t('empty.paymentsTitle')}
          sub={t('empty.paymentsSub')}
        />
      ) : (
        <RowGroup>
          {payments.map(({ date: day, sum, method, paid }, index) => (
            <GroupRow
              key={payments.length - index}
              label={date(day)}
              caption={`${t(method === 'card' ? 'mng.trf.methodCard' : 'mng.trf.methodInvoice')} · ${t(paid ? 'mng.trf.paid' : 'mng.trf.processing')}`}
            >
              <AppText tabular style={styles.sum}>
                {money(sum)}
              </AppText>
            </GroupRow>
          ))}
        </RowGroup>
      )}
    </>
  );
}

const styles = StyleSheet.create({ sum: { fontFamily: fonts.bodySemi } });
