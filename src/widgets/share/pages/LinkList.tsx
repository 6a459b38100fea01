/*
 * Lists the dashboard's links as rows that open a link's details and carry a share button. The
 * store's status decides between placeholders, a retry banner and the list. Rows hold no state:
 * opening, retrying and the links themselves belong to the sheet.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { LazyRows } from '@/ui/lists/LazyRows';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { AppText } from '@/ui/text/AppText';
import { tap } from '@/ui/tokens/haptics';
import { absoluteFill } from '@/ui/tokens/shape';
import { periodLine } from '../linkPeriod';
import { linkExpiry, type PublicLink } from '../publicLink';
import type { LinksState } from '../publicLinks';
import { pageStyles } from './pageStyles';
import { EmptyNote, RowSkeletons, ShareButton } from './pieces';

/**
 * Used for the placeholders and as the rows' minimum height, so the list shifts little when
 * loading ends. Large text can still make a row taller.
 */
const ROW_HEIGHT = 66;

type Props = {
  state: LinksState;
  dashboardName: string;
  onOpen: (link: PublicLink) => void;
  onRetry: () => void;
};

export function LinkList({ state: { status, links }, dashboardName, onOpen, onRetry }: Props) {
  const t = useT();
  // Both formatters are made here because hooks may run neither inside the map below nor after the
  // early returns.
  const lineOf = useLocalized(periodLine);
  const expiryOf = useLocalized(linkExpiry);

  if (status === 'loading') return <RowSkeletons height={ROW_HEIGHT} />;
  if (status === 'error')
    return (
      <RetryBanner
        message={t('dash.shareLoadError')}
        actionLabel={t('dash.shareRetry')}
        onPress={onRetry}
      />
    );
  // Checked after loading and error, since an empty array in those states does not mean that there
  // are no links.
  if (links.length === 0)
    return <EmptyNote title={t('dash.shareNoLinks')} hint={t('dash.shareNoLinksHint')} />;
  // The Pressable comes first in each row and fills it, so later siblings lie on top. Texts and
  // chevron let touches through to it, while the share button takes its own.
  return (
    <LazyRows gap={8}>
      {links.map((link) => (
        <View key={link.id} style={[pageStyles.card, styles.row]}>
          {/* Under the row's content, not around it: a button must not contain the share button. */}
          <Pressable
            role="button"
            aria-label={t('dash.shareOpenStats', { period: lineOf(link.selection) })}
            style={absoluteFill}
            onPress={() => {
              tap();
              onOpen(link);
            }}
          />
          <View style={[pageStyles.texts, styles.untouchable]}>
            <AppText numberOfLines={1} style={pageStyles.title}>
              {lineOf(link.selection)}
            </AppText>
            <AppText
              style={pageStyles.sub}
            >{`${expiryOf(link)} · ${t('dash.shareViews', { n: link.views })}`}</AppText>
          </View>
          <ShareButton link={link} dashboardName={dashboardName} />
          <View style={styles.untouchable}>
            <ChevronRightIcon />
          </View>
        </View>
      ))}
    </LazyRows>
  );
}

/**
 * Anything passive that is added to a row needs `untouchable` too, or taps on it will not open the
 * link.
 */
const styles = StyleSheet.create({
  row: { minHeight: ROW_HEIGHT, paddingVertical: 10, gap: 8 },
  untouchable: { pointerEvents: 'none' },
});
