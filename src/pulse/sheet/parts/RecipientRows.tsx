/*
 * Draws the list in which a schedule's recipients are ticked. The parent owns the choice: each row
 * gets its checked and allowed flags worked out from the props, and a press goes back up as a
 * complete new id list through onChange. With no recipients at all, a short notice takes the place
 * of the group.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { toggleId } from '@/lib/idLists';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { RowGroup } from '@/ui/lists/RowGroup';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { listRowTitle } from '@/ui/tokens/textStyles';
import { isEligible, type PulseRecipient } from '../../schedules/recipients';
import { RecipientName } from './RecipientName';

export type RecipientChoice = {
  recipients: readonly PulseRecipient[];
  /**
   * useScheduleForm has null here as long as no list has been loaded; isEligible decides what that
   * means for a row.
   */
  eligible: readonly string[] | null;
  chosen: readonly string[];
  onChange: (ids: string[]) => void;
};

export function RecipientRows({ recipients, eligible, chosen, onChange }: RecipientChoice) {
  const t = useT();
  if (recipients.length === 0)
    return <AppText style={styles.nobody}>{t('dm.nothingFound')}</AppText>;
  return (
    <RowGroup>
      {recipients.map((recipient) => (
        <RecipientRow
          key={recipient.id}
          recipient={recipient}
          checked={chosen.includes(recipient.id)}
          allowed={isEligible(eligible, recipient.id)}
          onToggle={() => onChange(toggleId(chosen, recipient.id))}
        />
      ))}
    </RowGroup>
  );
}

type RowProps = {
  recipient: PulseRecipient;
  checked: boolean;
  allowed: boolean;
  onToggle: () => void;
};

/**
 * A row without access is dimmed and captioned, but can be pressed while it is ticked. Unticking
 * it makes checked false as well, which disables the row, so it can't be ticked again until access
 * returns.
 */
function RecipientRow({ recipient, checked, allowed, onToggle }: RowProps) {
  const t = useT();
  const { name, email, avatarUrl, isSupportTeam } = recipient;
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={email ? `${name}, ${email}` : name}
      // Someone who lost access blocks saving, so it must stay possible to untick them.
      disabled={!allowed && !checked}
      onPress={() => {
        // The haptic comes first and belongs to the press itself; a disabled Pressable triggers
        // neither call.
        tap();
        onToggle();
      }}
      style={[styles.row, !allowed && styles.dimmed]}
    >
      <ProfileAvatar name={name} avatarUrl={avatarUrl} size={38} />
      <Private style={styles.texts}>
        <RecipientName name={name} isSupportTeam={isSupportTeam} style={listRowTitle} />
        {email !== '' && <AppText variant="caption">{email}</AppText>}
        {!allowed && <AppText variant="caption">{t('pulse.recipientMissingAccess')}</AppText>}
      </Private>
      {checked && <CheckIcon size={20} color={colors.brand} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 11,
  },
  dimmed: { opacity: 0.4 },
  texts: { flex: 1, gap: 1 },
  nobody: { padding: 24, textAlign: 'center', color: colors.textTertiary },
});
