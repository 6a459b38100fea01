/*
 * Lists an organisation's kassas as seen from one binding, under a line that sums up their state.
 * Each row works out its own state from the kassa, the binding and the current time, and that
 * state picks the subtitle and whether the row is enabled. Pressing a row connects a kassa that
 * isn't bound here, or asks for confirmation and unbinds one that is. The work itself is done by
 * the callbacks; a row only tracks that it is busy.
 */
import { StyleSheet, View } from 'react-native';
import type { Kassa, KassaPoint } from '@/api/data/kassas';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { CheckIcon } from '@/ui/icons/icons';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { LogoRow } from '../layout/LogoRow';
import { Dot } from '../status/Dot';
import { formatUpdatedAt } from '../status/times';
import { kassaRowState, kassasStatus, kassaTitle } from './kassa';

type Props = {
  kassas: Kassa[];
  points: KassaPoint[];
  /**
   * The binding the list is shown for; a kassa with the same binding_id counts as connected here.
   */
  bindingId: string;
  /**
   * Passed in, so the summary and the rows judge the time of last contact against the same moment.
   */
  now: number;
  liveKey: 'mng.kassa.rowLive' | 'mng.kassa.rowLiveCheques';
  onConnect: (kassa: Kassa) => Promise<void>;
  onUnbind: (kassa: Kassa) => Promise<void>;
};

const DOTS = { ok: colors.ok, warn: colors.warn, error: colors.bad };

export function KassaList({ kassas, ...rows }: Props) {
  const t = useT();
  // Whatever kassasStatus returns besides tone and key goes to the translation as parameters.
  const { tone, key, ...params } = kassasStatus(kassas, rows.bindingId, rows.now);
  return (
    <View style={styles.section}>
      <GroupLabel>{t('mng.kassa.section')}</GroupLabel>
      <View style={styles.status}>
        <Dot size={8} color={DOTS[tone]} />
        <AppText style={[styles.statusText, tone === 'error' && styles.none]}>
          {t(key, params)}
        </AppText>
      </View>
      <RowGroup>
        {kassas.length === 0 && (
          <AppText variant="caption" style={styles.empty}>
            {t('mng.kassa.empty')}
          </AppText>
        )}
        {kassas.map((kassa) => (
          <KassaRow key={kassa.id} kassa={kassa} {...rows} />
        ))}
      </RowGroup>
    </View>
  );
}

function KassaRow({
  kassa,
  points,
  bindingId,
  now,
  liveKey,
  onConnect,
  onUnbind,
}: Omit<Props, 'kassas'> & { kassa: Kassa }) {
  const t = useT();
  const updatedAt = useLocalized(formatUpdatedAt);
  // Each row has its own busy flag, so a spinner in one row doesn't mark the others. It covers
  // both connecting and unbinding, and hides the check mark meanwhile.
  const [busy, whileBusy] = useSingleFlight();
  const state = kassaRowState(kassa, bindingId, now);
  const boundHere = kassa.binding_id === bindingId;
  // Needed only for the "elsewhere" subtitle. If no point has this binding, it is undefined and
  // the wording without a name is used.
  const usedIn = points.find(({ binding_id }) => binding_id === kassa.binding_id)?.point_name;
  // All five texts are built on each render and one is picked, so each has to cope with fields
  // that are empty in other states, hence the fallbacks to 0 and "".
  const subtitle = {
    live: t(liveKey, { n: kassa.open_orders ?? 0 }),
    silent: t('mng.kassa.rowSilent', { when: updatedAt(kassa.last_seen_at) ?? '' }),
    never: t('mng.kassa.rowNever'),
    free: t('mng.kassa.rowFree'),
    elsewhere: usedIn ? t('mng.kassa.rowUsedIn', { name: usedIn }) : t('mng.kassa.rowElsewhere'),
  }[state];

  function press() {
    // Connecting starts at once, while unbinding is destructive and asks first. Kassas used
    // elsewhere aren't bound here either; it is the row's disabled flag that keeps them from this
    // branch.
    if (!boundHere) return void whileBusy(() => onConnect(kassa));
    confirmSheet({
      title: t('mng.kassa.unbindConfirm', { name: kassaTitle(kassa) }),
      actions: [
        {
          label: t('mng.kassa.unbind'),
          destructive: true,
          // The busy state begins with the confirmation, not when the question opens, so
          // cancelling leaves the row as it was.
          onPress: () => void whileBusy(() => onUnbind(kassa)),
        },
      ],
    });
  }

  return (
    <LogoRow disabled={state === 'elsewhere'} onPress={press}>
      <View style={styles.texts}>
        <AppText style={styles.title}>
          {[kassaTitle(kassa), kassa.site_name].filter(Boolean).join(' · ')}
        </AppText>
        <AppText variant="caption" style={state === 'silent' && styles.silent}>
          {[subtitle, boundHere && kassa.department_name].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      {busy && <RainbowSpinner size={16} />}
      {boundHere && !busy && <CheckIcon size={18} color={colors.ok} />}
    </LogoRow>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 12 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 10, marginLeft: 4 },
  statusText: { flex: 1, fontSize: 14 },
  none: { fontFamily: fonts.bodySemi, color: colors.bad },
  empty: { padding: 16 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi },
  silent: { color: colors.warn },
});
