/*
 * Shows the sheet that starts a refresh: a warning, the periods the source accepts, and a confirm
 * button. The period, its fault and the estimated duration are all derived on each render from the
 * tapped option and the custom range, so they can't drift apart. `start` sends the chosen dates,
 * or nulls where the source takes no period, then reports the start and closes the sheet. A
 * failure leaves the sheet open for another try.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { RefreshCapability } from '@/api/data/connection';
import { connections } from '@/api/data/connections';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { calendarDate } from '@/lib/calendar/serviceClock';
import { errorCodeOf } from '@/lib/errorCode';
import { orgGuard } from '@/session/orgGuard';
import { Button } from '@/ui/controls/Button';
import { notifyFailed, notifySaved, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { CheckIcon } from '@/ui/icons/icons';
import { GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { pressedFill } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { BindingSheet, type BindingSheetProps } from '../layout/BindingSheet';
import { WarningNote } from '../layout/notices';
import { formatEtaDuration } from '../status/times';
import { CustomPeriod } from './CustomPeriod';
import {
  NO_RANGE,
  periodEstimateMinutes,
  presetPeriod,
  REFRESH_PRESETS,
  refreshErrorKey,
  validateRefreshPeriod,
} from './refreshPeriod';

const LONG_RUN_MINUTES = 30;

type Props = BindingSheetProps & { refresh: RefreshCapability; onStarted: () => void };

/** Asks the service to load a binding's data again, for a period where the source takes one. */
export function RefreshSheet(props: Props) {
  // A new key mounts `Refresh` afresh, which resets the chosen option, the custom range, the busy
  // flag and the day taken as today.
  return <Refresh key={useOpeningKey(props.visible)} {...props} />;
}

function Refresh(props: Props) {
  const {
    sys,
    orgId,
    bindingId,
    refresh: { period },
    onClose,
    onStarted,
  } = props;
  const t = useT();
  const etaText = useLocalized(formatEtaDuration);
  // Read once per mount, so the presets, the check and the calendar agree on one day even when
  // midnight passes while the sheet is open.
  const [today] = useState(calendarDate);
  // Null until the user taps an option; after that a preset id or 'custom'.
  const [choice, setChoice] = useState<string | null>(null);
  const [customRange, setCustomRange] = useState(NO_RANGE);
  const [busy, setBusy] = useState(false);

  // Null when the source takes no period: the options are then hidden, no fault is raised and the
  // refresh goes out without dates.
  const limits = period?.supported ? { earliest: period.earliest, maxDays: period.max_days } : null;
  const presets = REFRESH_PRESETS.flatMap((preset) => {
    // A preset longer than the source allows gives null and drops out of the list: with a maximum
    // of 10 days, `last7` stays and `last30` goes.
    const range = limits && presetPeriod(preset.days, today, limits);
    return range ? [{ ...preset, range }] : [];
  });
  // Without a tap the first preset that fits is chosen. If none fits, as with a maximum of 5 days,
  // `preset` is undefined just as for 'custom', and the calendar is open from the start.
  const preset =
    choice === 'custom' ? undefined : (presets.find(({ id }) => id === choice) ?? presets[0]);
  const range = limits ? (preset?.range ?? customRange) : NO_RANGE;
  // Without limits this is null rather than a fault, which is what keeps the confirm button
  // enabled for a refresh with no period.
  const fault = limits && validateRefreshPeriod(range, limits, today);
  // A fault, a missing range or an unknown speed all end as 0, which keeps the ordinary warning.
  // Seven days at 300 seconds a day give 35 minutes, above the limit of 30, so the long warning
  // appears with the duration.
  const estimate = (!fault && periodEstimateMinutes(range, period?.seconds_per_day ?? 0)) || 0;
  const warning =
    estimate > LONG_RUN_MINUTES
      ? t('mng.ref.warnPeriodLong', { eta: etaText(estimate) ?? '' })
      : t(limits ? 'mng.ref.warnPeriod' : 'mng.ref.warnAll');

  function start() {
    // Taken before the request goes out, so the reply can be checked against the organisation it
    // was sent for.
    const isSameOrg = orgGuard();
    setBusy(true);
    connections
      .refresh(orgId, sys.id, bindingId, { date_from: range.from, date_to: range.to })
      .then(
        (reply) => {
          // After a change of organisation the callbacks and the notice are skipped, since they
          // would land in the wrong one.
          if (!isSameOrg()) return;
          onStarted();
          onClose();
          const eta = etaText(reply?.estimated_minutes);
          notifySaved(eta ? t('mng.ref.startedEta', { eta }) : t('mng.ref.started'));
        },
        (error: unknown) => {
          // Cleared on failure only: a successful start closes the sheet, and the button stays
          // busy until then.
          setBusy(false);
          // Codes with a text of their own are explained directly; for the others the key is null
          // and the general save failure is shown.
          const key = refreshErrorKey(errorCodeOf(error));
          if (key) notifyFailed(t(key));
          else notifySaveFailed(error, 'edge', t('mng.ref.failed'));
        },
      );
  }

  return (
    <BindingSheet
      of={props}
      name="source_refresh"
      title={t('mng.src.refreshNow')}
      busy={busy}
      footer={
        <View style={styles.buttons}>
          <Button
            variant="ghost"
            label={t('common.cancel')}
            disabled={busy}
            onPress={onClose}
            style={styles.button}
          />
          <Button
            label={t('mng.ref.confirm')}
            haptic={false}
            disabled={fault !== null}
            loading={busy}
            onPress={start}
            style={styles.button}
          />
        </View>
      }
    >
      <WarningNote title={t('mng.ref.warnTitle')} text={warning} />
      {limits && (
        <>
          <GroupLabel>{t('mng.ref.period')}</GroupLabel>
          <RowGroup>
            {presets.map(({ id, labelKey }) => (
              <OptionRow
                key={id}
                label={t(labelKey)}
                selected={id === preset?.id}
                onPress={() => setChoice(id)}
              />
            ))}
            <OptionRow
              label={t('mng.ref.custom')}
              selected={!preset}
              onPress={() => setChoice('custom')}
            />
          </RowGroup>
          {!preset && (
            <CustomPeriod
              range={customRange}
              limits={limits}
              fault={fault}
              today={today}
              onChange={setCustomRange}
            />
          )}
        </>
      )}
    </BindingSheet>
  );
}

/**
 * One radio option. It keeps no state: the parent decides which option is selected, and the check
 * mark follows.
 */
function OptionRow({
  label,
  selected,
  onPress,
}: {
  label: string;
  selected: boolean;
  onPress: () => void;
}) {
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      onPress={() => {
        tap();
        onPress();
      }}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <GroupRow label={label}>{selected && <CheckIcon />}</GroupRow>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  pressed: { backgroundColor: pressedFill },
});
