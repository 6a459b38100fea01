/*
 * Shows one member's name and role as two pressable rows and saves changes to either. The name row
 * opens a rename sheet, the role row a picker whose choice goes to changeRole. That method shows
 * the new role at once and keeps it in local state until the save settles; then the row follows
 * the member prop again. A member with a customised name and a known account name also gets a
 * footer and a link that resets the name.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import type { OrgRole } from '@/lib/roles';
import { renameOrgMember, setOrgMemberRole, type OrgMember } from '@/session/members';
import { Private } from '@/ui/feedback/Private';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { EditIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { GroupFooter, GroupRow } from '@/ui/lists/InsetGroup';
import { RowButton } from '@/ui/lists/RowButton';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RowGroup } from '@/ui/lists/RowGroup';
import { RenameSheet } from '@/ui/sheet/RenameSheet';
import { AppText } from '@/ui/text/AppText';
import { useStackedLayout } from '@/ui/text/useStackedLayout';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { TextLink } from '../kit/texts';
import { ORG_ROLE_ORDER } from '../roles/permissions';
import { RoleIcon } from '../roles/RoleIcon';
import { RolePickerSheet } from '../roles/RolePickerSheet';

/** The shield stands for "role" here, whichever role the member has. */
const ROLE_ROW_ICON = 'admin';

/** A member's name in the organisation and their role, as an admin edits them. */
export function MemberIdentity({ member, name }: { member: OrgMember; name: string }) {
  const t = useT();
  const locale = useLocale();
  const [renaming, setRenaming] = useState(false);
  const [pickingRole, setPickingRole] = useState(false);
  /** The role that is being saved. */
  const [picked, setPicked] = useState<{ role: OrgRole } | null>(null);
  // A pick wins over the stored role while it is held. With member.role 'reader' and picked {
  // role: 'admin' }, both the row and the picker show 'admin'.
  const { role: shownRole } = picked ?? member;
  const { user_id: userId, account_name: accountName } = member;

  // Sends null where the rename sheet sends the typed text, so one call serves both setting a
  // custom name and dropping it.
  function resetName() {
    void saveWithFeedback(() => renameOrgMember(userId, null), { saved: t('mem.nameSaved') });
  }

  async function changeRole(role: OrgRole) {
    setPickingRole(false);
    // Compares with the shown role, not the stored one, so choosing a role again while it is being
    // saved sends no second request.
    if (role === shownRole) return tap();
    // A new object for each call, used as the identity of this save; the role alone could not tell
    // two picks of the same role apart.
    const pick = { role };
    setPicked(pick);
    // The toast puts the role name inside a sentence, hence the lower case. The locale matters for
    // letters such as the Turkish capital I, which becomes a dotless ı.
    const roleName = t(`org.role.${role}`).toLocaleLowerCase(locale);
    await saveWithFeedback(() => setOrgMemberRole(userId, role), {
      saved: t('org.roleChangedToast', { name, role: roleName }),
    });
    // Clears only its own pick. If 'admin' is picked while 'user' is still being saved, the end of
    // the 'user' save leaves 'admin' on screen, and the later save clears it.
    setPicked((newest) => (newest === pick ? null : newest));
  }

  // The role value is dimmed while the shown and stored roles differ. The viewer's own entry gets
  // no press handler for the role, so the picker can't be opened from it.
  return (
    <>
      <RowGroup style={styles.card}>
        <ValueRow
          label={t('mem.name')}
          value={name}
          icon={<EditIcon size={18} color={colors.brand} />}
          onPress={() => setRenaming(true)}
        />
        <ValueRow
          label={t('mem.role')}
          value={t(`org.role.${shownRole}`)}
          saving={shownRole !== member.role}
          icon={<RoleIcon role={ROLE_ROW_ICON} size={18} />}
          onPress={member.is_you ? undefined : () => setPickingRole(true)}
        />
      </RowGroup>
      {member.name_customized && accountName ? (
        <>
          <Private>
            <GroupFooter>{t('mem.nameFooter', { name: accountName })}</GroupFooter>
          </Private>
          <View style={styles.reset}>
            <TextLink label={t('mem.nameReset')} onPress={resetName} />
          </View>
        </>
      ) : null}
      <RenameSheet
        visible={renaming}
        title={t('mem.renameTitle')}
        subjectId={userId}
        initialName={name}
        savedMessage={t('mem.nameSaved')}
        onSave={(typed) => renameOrgMember(userId, typed)}
        onClose={() => setRenaming(false)}
      />
      <RolePickerSheet
        visible={pickingRole}
        title={t('org.rolePickerTitle')}
        roles={ORG_ROLE_ORDER}
        value={shownRole}
        onSelect={(role) => void changeRole(role)}
        onClose={() => setPickingRole(false)}
      />
    </>
  );
}

type ValueRowProps = {
  label: string;
  value: string;
  icon: ReactNode;
  saving?: boolean;
  /**
   * Without a handler the row also loses its chevron.
   */
  onPress?: () => void;
};

function ValueRow({ label, value, icon, saving = false, onPress }: ValueRowProps) {
  // In the stacked layout the value moves below the label and drops its width limit; otherwise it
  // sits beside the label, at most 190 wide.
  const stacked = useStackedLayout();
  const shownValue = (
    <Private style={!stacked && styles.value}>
      <AppText numberOfLines={1} style={[styles.valueText, saving && styles.saving]}>
        {value}
      </AppText>
    </Private>
  );
  // The button's label joins both texts, such as "Role, Admin", so the value is part of what a
  // screen reader gets.
  return (
    <RowButton label={`${label}, ${value}`} onPress={onPress}>
      <GroupRow
        label={label}
        leading={
          <IconTile size={34} radius={11}>
            {icon}
          </IconTile>
        }
        below={stacked ? shownValue : null}
      >
        {!stacked && shownValue}
        {onPress && <RowChevron />}
      </GroupRow>
    </RowButton>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 16 },
  reset: { alignSelf: 'flex-start', marginTop: 6, marginLeft: 4 },
  value: { maxWidth: 190, flexShrink: 1 },
  valueText: { color: colors.textSecondary },
  saving: { opacity: 0.5 },
});
