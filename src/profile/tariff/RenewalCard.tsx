/*
 * Shows the card that renews the subscription and lets the user turn that off after a
 * confirmation. Turning it off only clears the card in the demo's store, so the time already paid
 * and the history stay. With the card gone, the parent drops this section and an invoice can
 * become due again.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { GroupLabel, GroupRow } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { changeBilling } from './demoBilling';

/** The card that pays each month by itself, until it is turned off. */
export function RenewalCard({ orgId, card }: { orgId: string; card: string }) {
  const t = useT();

  function turnOff() {
    // The other fields are copied because the store replaces the whole billing with the result.
    changeBilling(orgId, (billing) => ({ ...billing, card: null }));
    notifySaved(t('mng.trf.cancelRecToast'));
  }

  // The press only asks; the change is made by the sheet's action.
  const ask = () =>
    confirmSheet({
      title: t('mng.trf.cancelRecConfirm'),
      actions: [{ label: t('mng.trf.cancelRec'), destructive: true, onPress: turnOff }],
    });

  return (
    <>
      <GroupLabel>{t('mng.trf.recSection')}</GroupLabel>
      <RowGroup>
        <GroupRow label={t('mng.trf.recRow', { card })} caption={t('mng.trf.recCaption')}>
          <Pressable role="button" hitSlop={12} onPress={ask}>
            <AppText style={styles.off}>{t('mng.trf.cancelRec')}</AppText>
          </Pressable>
        </GroupRow>
      </RowGroup>
    </>
  );
}

const styles = StyleSheet.create({ off: { fontFamily: fonts.bodySemi, color: colors.bad } });
