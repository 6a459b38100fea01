/*
 * Shows the roles as a column of cards that act as one radio group. It holds no state: the checked
 * card is the one equal to the value prop, and a press only reports the role, so the choice moves
 * when the caller passes a new value.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import type { OrgRole } from '@/lib/roles';
import { CheckIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { RoleIcon } from './RoleIcon';

/**
 * Exported because the picker sheet extends it and passes these props straight through.
 */
export type RoleChoice = {
  roles: readonly OrgRole[];
  value: OrgRole;
  /**
   * Also called when the selected card is pressed again; a caller that saves has to filter that
   * out, as changeRole does.
   */
  onSelect: (role: OrgRole) => void;
};

export function RoleCards({ roles, value, onSelect }: RoleChoice) {
  const t = useT();
  return (
    <View role="radiogroup" aria-label={t('mem.role')} style={styles.list}>
      {roles.map((role) => {
        // Drives the card's border, the name's colour, the check mark and aria-checked together,
        // so what is seen and what is announced can't differ.
        const selected = role === value;
        return (
          <Pressable
            key={role}
            role="radio"
            aria-label={t(`org.role.${role}`)}
            aria-checked={selected}
            onPress={() => onSelect(role)}
            style={[styles.card, selected && styles.selectedCard]}
          >
            <View style={styles.icon}>
              <RoleIcon role={role} />
            </View>
            <View style={styles.texts}>
              <AppText style={[styles.name, selected && styles.selectedName]}>
                {t(`org.role.${role}`)}
              </AppText>
              <AppText variant="caption">{t(`org.roleDesc.${role}`)}</AppText>
            </View>
            <View style={[styles.radio, selected && styles.selectedRadio]}>
              {selected && <CheckIcon size={15} color={colors.card} />}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Each card has a border of 1.5, transparent until selected. The selected styles change colours
 * only, so selecting a card doesn't shift the layout.
 */
const styles = StyleSheet.create({
  list: { gap: 10 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 88,
    paddingHorizontal: 16,
    paddingVertical: 14,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: colors.bg,
  },
  selectedCard: { borderColor: colors.brand, backgroundColor: colors.brandSoft },
  icon: { width: 30, alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.bodySemi, fontSize: 16 },
  selectedName: { color: colors.brand },
  radio: {
    ...disc(25),
    borderWidth: 2,
    borderColor: colors.textTertiary,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selectedRadio: { borderColor: colors.brand, backgroundColor: colors.brand },
});
