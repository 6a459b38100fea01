/*
 * Draws the card that names the current organisation and, on a press, hands over to the caller.
 * The caption builder is exported because the rows of the organisation list show the same role and
 * points text.
 */
import { StyleSheet } from 'react-native';
import { useT, type Translate } from '@/i18n/translate';
import type { Org } from '@/session/organisations';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { ChevronDownIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { rowCard } from '@/ui/tokens/shape';
import { OrgLogo } from '../brand/OrgLogo';

export function orgCaption({ role, pointsCount }: Org, t: Translate): string {
  // Zero points give false, which the filter drops together with the separator: 3 points read as
  // role · points, 0 as the role alone.
  const points = pointsCount > 0 && t('org.pointsCount', { n: pointsCount });
  return [t(`org.role.${role}`), points].filter(Boolean).join(' · ');
}

/** The current organisation; there may be none yet, when the user has to choose. */
export function OrgCard({ org, onPress }: { org: Org | undefined; onPress: () => void }) {
  // Without an organisation the card stays pressable: the list title stands in for the name, logo
  // and caption are left out, and the label loses its colon.
  const t = useT();
  return (
    <TapTarget
      aria-label={[t('profile.switchOrg'), org?.name].filter(Boolean).join(': ')}
      onPress={onPress}
      style={styles.card}
    >
      {org && <OrgLogo org={org} size={44} />}
      <Private style={styles.texts}>
        <AppText numberOfLines={1} style={styles.name}>
          {org?.name ?? t('org.listTitle')}
        </AppText>
        {org && <AppText variant="caption">{orgCaption(org, t)}</AppText>}
      </Private>
      <ChevronDownIcon size={18} color={colors.textSecondary} />
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  card: { ...rowCard, alignItems: 'center', marginTop: 16, paddingHorizontal: 16 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.bodySemi, fontSize: 17 },
});
