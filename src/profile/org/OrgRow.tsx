/*
 * Draws one organisation in the switcher list. The row performs the switch itself and then tells
 * its parent, while renaming is passed up, since the parent owns the sheet for it.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { canRenameOrganization } from '@/lib/roles';
import { switchOrg, useCurrentOrgId } from '@/session/currentOrg';
import type { Org } from '@/session/organisations';
import { TapTarget } from '@/ui/controls/TapTarget';
import { EditIcon } from '@/ui/icons/icons';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { colors } from '@/ui/tokens/colors';
import { orgCaption } from './OrgCard';

/**
 * onPicked carries no organisation, because the switch has been requested by the time it is
 * called.
 */
type Props = { org: Org; onPicked: () => void; onRename: (org: Org) => void };

/** An organisation to switch to, or to rename where the user's role in it allows that. */
export function OrgRow({ org, onPicked, onRename }: Props) {
  const t = useT();
  return (
    <SheetRow
      masked
      label={org.name}
      sub={orgCaption(org, t)}
      selected={useCurrentOrgId() === org.id}
      trailing={
        canRenameOrganization(org.role) && (
          <TapTarget
            aria-label={`${t('dash.renameAction')}: ${org.name}`}
            onPress={() => onRename(org)}
            style={styles.rename}
          >
            <EditIcon size={20} color={colors.textTertiary} />
          </TapTarget>
        )
      }
      onPress={() => {
        // The switch comes before the callback, which may close the list this row sits in.
        switchOrg(org.id);
        onPicked();
      }}
    />
  );
}

/**
 * A 20-wide icon with 12 of padding on both sides gives a press area of 44; the negative margin
 * takes the right padding back, so the icon doesn't sit further in.
 */
const styles = StyleSheet.create({
  rename: { padding: 12, marginRight: -12, marginLeft: 4 },
});
