/*
 * Sums up a list of recipients as overlapping avatars, their names and a badge counting the rest.
 * The three pieces are built once and then arranged either in a single row or, for a tile, with
 * the names on a line below. Names and avatars come from the same first two recipients, so they
 * match.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { PRIVATE_VIEW_PROPS } from '../feedback/Private';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { avatarTint } from './avatarTint';
import { ProfileAvatar } from './ProfileAvatar';

const SHOWN = 2;

export type Recipient = { id: string; name: string; avatarUrl?: string | null; isYou: boolean };

type RecipientSummaryProps = {
  recipients: readonly Recipient[];
  /** The two-line form for a tile. */
  tile?: boolean;
  /**
   * Replaces the standard text when there are no names to show.
   */
  emptyLabel?: string;
  /** Gives each person their own colour. */
  tinted?: boolean;
};

/** The first two recipients by name, and a count of the rest. */
export function RecipientSummary({
  recipients,
  tile = false,
  emptyLabel,
  tinted = false,
}: RecipientSummaryProps) {
  const t = useT();
  const shown = recipients.slice(0, SHOWN);
  // Not above zero for up to two recipients, so the badge is left out; seven give 5.
  const others = recipients.length - SHOWN;

  // The second avatar is pulled 7 points to the left and lies beneath the first. Without `tinted`
  // the tint is undefined, which lets `ProfileAvatar` use its default colour.
  const avatars = shown.length > 0 && (
    <View style={styles.avatars}>
      {shown.map(({ id, name, avatarUrl, isYou }, place) => (
        <View key={id} style={[styles.ring, place > 0 && styles.underFirst]}>
          <ProfileAvatar
            name={name}
            avatarUrl={avatarUrl}
            size={24}
            tint={tinted ? avatarTint(id, isYou) : undefined}
          />
        </View>
      ))}
    </View>
  );
  // An empty join falls through to the label, and an empty label to the translated text.
  const names = (
    <AppText numberOfLines={1} style={styles.names}>
      {shown.map(({ name }) => name).join(', ') || emptyLabel || t('pulse.noRecipients')}
    </AppText>
  );
  const badge = others > 0 && (
    <View style={styles.badge}>
      <AppText style={styles.badgeText}>
        {t('pulse.moreRecipientsBadge', { count: others })}
      </AppText>
    </View>
  );

  // In a row the names stand between avatars and badge, and they alone shrink when space is short.
  if (!tile) {
    return (
      <View {...PRIVATE_VIEW_PROPS} style={styles.row}>
        {avatars}
        {names}
        {badge}
      </View>
    );
  }
  // Without recipients the upper line is left out altogether, as an empty one would still add the
  // tile's gap above the text.
  return (
    <View {...PRIVATE_VIEW_PROPS} style={styles.tile}>
      {shown.length > 0 && (
        <View style={[styles.row, styles.wrapping]}>
          {avatars}
          {badge}
        </View>
      )}
      {names}
    </View>
  );
}

/**
 * The ring's radius follows from its size: an avatar of 24 plus a border of 2 on both sides is 28
 * wide, so 14 makes it round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  wrapping: { flexWrap: 'wrap' },
  tile: { gap: 8 },
  avatars: { flexDirection: 'row' },
  ring: { borderWidth: 2, borderRadius: 14, borderColor: colors.card, zIndex: 1 },
  underFirst: { marginLeft: -7, zIndex: 0 },
  names: { flexShrink: 1, fontSize: 12, color: colors.textSecondary },
  badge: {
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 9,
    backgroundColor: colors.brandSoft,
  },
  badgeText: { fontFamily: fonts.bodyMedium, fontSize: 11, color: colors.brand },
});
