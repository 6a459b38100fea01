/*
 * Draws one invite link as a card with its title, the access it gives, its address, and buttons to
 * send or delete it. Deleting takes two steps: the bin only opens a confirmation sheet, and the
 * action there starts the revocation. The card keeps no state and doesn't hide itself afterwards;
 * it shows whatever `link` its parent passes.
 */
import { StyleSheet, View } from 'react-native';
import type { InviteLink } from '@/api/organisation/team';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { TapTarget } from '@/ui/controls/TapTarget';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { Private } from '@/ui/feedback/Private';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { TrashIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, disc } from '@/ui/tokens/shape';
import { accessText, type NamedDashboard } from './accessText';
import { revokeInviteLink } from './inviteLinks';
import { SendButton } from './SendButton';

type Props = { link: InviteLink; org: string; dashboards: readonly NamedDashboard[] };

export function InviteLinkCard({ link, org, dashboards }: Props) {
  const t = useT();
  const access = useLocalized(accessText)(link, dashboards);
  const role = t(`org.role.${link.role}`);
  // Without a label the role becomes the title, and the caption below then leaves it out so that
  // it isn't shown twice.
  const title = link.label ?? role;

  function askToDelete() {
    // Runs only once the sheet's action is pressed. The promise is deliberately not awaited;
    // `saveWithFeedback` gets the call as a function, together with the text for success.
    const onPress = () =>
      void saveWithFeedback(() => revokeInviteLink(link.id), { saved: t('org.inviteDeleted') });
    confirmSheet({
      title: t('org.inviteDeleteConfirm', { name: title }),
      actions: [{ label: t('org.inviteDelete'), destructive: true, onPress }],
    });
  }

  // `Array.from` splits by code point, so a title that starts with an emoji doesn't yield half a
  // surrogate pair as its initial. The delete button's label includes the address, which tells the
  // buttons of several cards apart for a screen reader.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Private style={styles.circle}>
          <AppText allowFontScaling={false} style={styles.initial}>
            {Array.from(title)[0]?.toUpperCase()}
          </AppText>
        </Private>
        <Private style={styles.fill}>
          <AppText numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <AppText variant="caption" numberOfLines={2}>
            {[link.label && role, access].filter(Boolean).join(' · ')}
          </AppText>
        </Private>
        <TapTarget
          aria-label={`${t('org.inviteDelete')}: ${link.url}`}
          hitSlop={8}
          onPress={askToDelete}
          style={styles.delete}
        >
          <TrashIcon size={19} color={colors.textTertiary} />
        </TapTarget>
      </View>
      <View style={[styles.row, styles.address]}>
        <Private style={styles.fill}>
          <AppText variant="caption" numberOfLines={1}>
            {link.url}
          </AppText>
        </Private>
        <SendButton org={org} url={link.url} />
      </View>
    </View>
  );
}

/**
 * `minWidth: 0` lets `fill` shrink below the width of its text, so a long title or address is cut
 * short instead of pushing the button out of the row.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, padding: 14, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1, minWidth: 0 },
  circle: {
    ...disc(44),
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: chevronColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  initial: { fontFamily: fonts.bodySemi, fontSize: 17, color: colors.textTertiary },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  delete: { padding: 6 },
  address: { padding: 5, paddingLeft: 14, borderRadius: 22, backgroundColor: colors.bg },
});
