/*
 * Lets the user pick the day and the hour at which a link expires. The choice lives in the sheet's
 * form, and each pick goes there at once through onChange, so Apply only leaves the page and going
 * back keeps the choice too. Only the month on show is local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { twoDigits } from '@/lib/calendar/twoDigits';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { PeriodCalendar } from '../../periods/sheets/PeriodCalendar';
import {
  earliestExpiryDay,
  isExpiryChoiceValid,
  latestExpiryDay,
  nextValidExpiry,
  SHARE_EXPIRY_HOURS,
  type CustomExpiry,
} from '../customExpiry';
import { monthOf } from '../linkPeriod';
import { pageStyles } from './pageStyles';
import { RadioChip } from './pieces';

type Props = {
  expiry: CustomExpiry;
  onChange: (expiry: CustomExpiry) => void;
  onApply: () => void;
};

export function ExpiryPage({ expiry, onChange, onApply }: Props) {
  const t = useT();
  // The calendar's limits and the disabled states share this value and so agree within a render. A
  // day pick reads the clock afresh, as the tap comes later. Picking today at 13:00 while 9 is
  // chosen gives 18, the first listed hour still ahead.
  const now = useMinute();
  const [month, showMonth] = useState(() => monthOf(expiry.day));
  // Apply has its own check, because the chosen hour can pass while the page is open.
  return (
    <>
      <SheetScroll contentContainerStyle={pageStyles.page}>
        <PeriodCalendar
          mode="single"
          shown={month}
          onShow={showMonth}
          selected={expiry.day}
          minKey={earliestExpiryDay(now)}
          maxKey={latestExpiryDay(now)}
          onPickDay={(day) => onChange(nextValidExpiry({ ...expiry, day }, serviceDate()))}
        />
        <AppText role="heading" style={pageStyles.heading}>
          {t('dash.shareExpiryTime')}
        </AppText>
        <View role="radiogroup" style={styles.hours}>
          {SHARE_EXPIRY_HOURS.map((hour) => (
            <RadioChip
              key={hour}
              label={`${twoDigits(hour)}:00`}
              checked={hour === expiry.hour}
              disabled={!isExpiryChoiceValid(expiry.day, hour, now)}
              style={styles.hour}
              onChoose={() => onChange({ ...expiry, hour })}
            />
          ))}
        </View>
      </SheetScroll>
      <SheetFooter
        label={t('dash.sharePeriodApply')}
        disabled={!isExpiryChoiceValid(expiry.day, expiry.hour, now)}
        onPress={onApply}
      />
    </>
  );
}

const styles = StyleSheet.create({
  hours: { flexDirection: 'row', gap: 8 },
  hour: { flex: 1, paddingHorizontal: 0 },
});
