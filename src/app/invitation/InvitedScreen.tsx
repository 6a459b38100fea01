/*
 * Draws the card of an opened invitation, with the organisation, the sender, the offered role and
 * a button to accept. It keeps no state of its own: data and the busy flag come in as props, and
 * the decision goes out through the two callbacks. Accepting hangs on the button, dismissing on
 * the back key.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import type { OrgRole } from '@/lib/roles';
import { balancedLines } from '@/platform/display/balancedLines';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { useBackKey } from '@/ui/navigation/useBackKey';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import AuroraScene, { AURORA_CARD, AURORA_INK_DIM } from '../auth/aurora/AuroraScene';
import { LockupPage } from '../auth/aurora/LockupPage';
import { PillButton } from '../auth/aurora/pills';

type Props = {
  orgName: string;
  /**
   * The line naming the sender is left out when this is null, undefined or empty.
   */
  invitedBy?: string | null;
  /**
   * Without a name, which includes an empty string, the title falls back to its unnamed wording.
   */
  inviteeName?: string | null;
  /**
   * Becomes part of a translation key: 'user' is looked up as org.role.user, so a new role needs
   * its own entry.
   */
  role: OrgRole;
  /** The acceptance is in flight. */
  busy: boolean;
  /**
   * The button stays wired while busy, which here only dims it and changes its label. The handler
   * must therefore bear a second press, as acceptInvitation does by returning early while
   * accepting is set.
   */
  onAccept: () => void;
  /** Called when the person goes back: an invitation may be left unanswered. */
  onDismiss: () => void;
};

export default function InvitedScreen(props: Props) {
  const { orgName, invitedBy, inviteeName, role, busy, onAccept, onDismiss } = props;
  const t = useT();
  // In force while busy as well. If the card is dismissed during an acceptance, finishAcceptInvite
  // notices that the token is gone from the store and does not put the card back.
  useBackKey(true, onDismiss);

  return (
    <AuroraScene dimmed>
      <LockupPage below={36}>
        <View style={styles.card} {...PRIVATE_VIEW_PROPS}>
          <View style={styles.tile}>
            <AppText allowFontScaling={false} style={styles.initial}>
              {initialOf(orgName)}
            </AppText>
          </View>
          <AppText style={styles.title}>
            {inviteeName
              ? t('onb.invited.titleNamed', { name: inviteeName })
              : t('onb.invited.title')}
          </AppText>
          <AppText {...balancedLines} role="heading" style={[balancedLines.style, styles.org]}>
            {orgName}
          </AppText>
          {invitedBy ? (
            <AppText style={styles.by}>{t('onb.invited.by', { name: invitedBy })}</AppText>
          ) : null}
          <View style={styles.chip}>
            <AppText style={styles.role}>
              {t('onb.invited.role', { role: t(`org.role.${role}`) })}
            </AppText>
          </View>
        </View>
        <PillButton
          tone="solid"
          label={t(busy ? 'onb.orgStart.checking' : 'onb.invited.accept')}
          dim={busy}
          onPress={onAccept}
        />
      </LockupPage>
    </AuroraScene>
  );
}

/** The first code point: half a surrogate pair renders as a box. */
function initialOf(name: string): string {
  // Trimmed first, so ' cafe' gives 'C'. A blank name has no first code point and ends in 'P'.
  // Upper case can be longer than one letter: 'ß' becomes 'SS'.
  return [...name.trim()][0]?.toUpperCase() ?? 'P';
}

/**
 * The tile is fixed at 84 by 84, and its initial is drawn without font scaling, so a large system
 * font cannot push the letter out of it.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 32 },
  tile: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 28,
    borderRadius: 26,
    backgroundColor: colors.brand,
  },
  initial: { fontFamily: fonts.displayMedium, fontSize: 36, color: '#FFFFFF' },
  title: { fontSize: 17, lineHeight: 24, textAlign: 'center', color: AURORA_INK_DIM },
  org: {
    marginTop: 10,
    fontFamily: fonts.displayMedium,
    fontSize: 30,
    lineHeight: 37,
    textAlign: 'center',
    color: '#FFFFFF',
  },
  by: { marginTop: 10, textAlign: 'center', color: AURORA_INK_DIM },
  chip: {
    marginTop: 22,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 100,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.14)',
    backgroundColor: AURORA_CARD,
  },
  role: { fontFamily: fonts.bodyMedium, fontSize: 14, color: '#FFFFFF' },
});
