/*
 * Sets when a report goes out: wheels for the time and a row that opens a menu of cadences. Both
 * send a partial change to the parent, which passes back the updated report. The open menu is the
 * only state held here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { GroupFooter, InsetGroup } from '@/ui/lists/InsetGroup';
import { ReportActionSheet, type ActionSheetMenu } from '@/ui/sheet/ReportActionSheet';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import type { ReportSettings } from '../../schedules/automation';
import { CADENCE_HINTS, cadenceLabel, CADENCES } from '../../schedules/labels';
import { PressableRow } from '../parts/PressableRow';
import { SendTimeWheels } from '../parts/SendTimeWheels';

type Props = { report: ReportSettings; onChange: (fields: Partial<ReportSettings>) => void };

export function TimePage({ report, onChange }: Props) {
  const t = useT();
  const [menu, setMenu] = useState<ActionSheetMenu | null>(null);
  // A cadence may have no hint, in which case the footer text is left out.
  const hint = CADENCE_HINTS[report.cadence];

  // Builds the menu afresh on each press, so the tick stands before the cadence that is current at
  // that moment. Closing sets the state back to null.
  function chooseCadence() {
    setMenu({
      title: t('schedule.repeat'),
      cancel: t('common.cancel'),
      actions: CADENCES.map((cadence) => ({
        label: `${cadence === report.cadence ? '✓ ' : ''}${cadenceLabel(t, cadence)}`,
        // Passes the cadence alone, so the time chosen on the wheels stays as it is.
        onPress() {
          tap();
          onChange({ cadence });
        },
      })),
    });
  }

  return (
    <>
      <SendTimeWheels time={report.time} onChange={(time) => onChange({ time })} />
      <InsetGroup variant="card">
        <PressableRow label={t('schedule.repeat')} onPress={chooseCadence}>
          <AppText variant="bodyMedium" style={styles.cadence}>
            {cadenceLabel(t, report.cadence)}
          </AppText>
          <ChevronRightIcon size={16} color={chevronColor} />
        </PressableRow>
      </InsetGroup>
      {hint && <GroupFooter>{t(hint)}</GroupFooter>}
      <ReportActionSheet menu={menu} onClose={() => setMenu(null)} />
    </>
  );
}

const styles = StyleSheet.create({ cadence: { marginRight: -6, color: colors.brand } });
