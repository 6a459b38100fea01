/*
 * Confirms that a link has been created and shows its address, period and expiry beside a share
 * button. It keeps no state and sends no request: its texts come from the link it is given, and
 * Done calls back to the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { emptyStateStyles } from '@/ui/tokens/textStyles';
import { periodLine } from '../linkPeriod';
import { linkExpiry, type PublicLink } from '../publicLink';
import { pageStyles } from './pageStyles';
import { ShareButton } from './pieces';

type Props = { link: PublicLink; dashboardName: string; onDone: () => void };

export function CreatedPage({ link, dashboardName, onDone }: Props) {
  const t = useT();
  // No label is passed, so the line is built from the link's own selection. It can therefore
  // differ from the dashboard's words that the overview showed for the same period.
  const period = useLocalized(periodLine)(link.selection);
  const expiry = useLocalized(linkExpiry)(link);
  // Only the address sits inside Private, so other private details added here need a wrapper of
  // their own. The footer is a sibling of the scroll area, which keeps Done out of the scrolled
  // content.
  return (
    <>
      <SheetScroll contentContainerStyle={pageStyles.page}>
        <View style={styles.head}>
          <View style={styles.disc}>
            <CheckIcon size={34} color={colors.ok} />
          </View>
          <AppText style={emptyStateStyles.title}>{t('dash.shareReadyTitle')}</AppText>
          <AppText style={emptyStateStyles.subtitle}>{t('dash.shareReadyLead')}</AppText>
        </View>
        <View style={pageStyles.card}>
          <View style={pageStyles.texts}>
            <Private>
              <AppText numberOfLines={1} style={[pageStyles.title, styles.url]}>
                {link.url}
              </AppText>
            </Private>
            <AppText style={pageStyles.sub}>{period}</AppText>
            <AppText style={pageStyles.sub}>{expiry}</AppText>
          </View>
          <ShareButton link={link} dashboardName={dashboardName} />
        </View>
      </SheetScroll>
      <SheetFooter label={t('common.done')} onPress={onDone} />
    </>
  );
}

/**
 * The disc's radius is half of its 72 points, which makes it a circle; change the two together.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingVertical: 28 },
  disc: {
    width: 72,
    height: 72,
    marginBottom: 8,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.okSoft,
  },
  url: { color: colors.brand },
});
