/*
 * Draws the catalogue of systems as a search field above grouped rows, and turns a tap on a row
 * into a pick or a toast. The systems are filtered by the query and then split by groupCatalog, so
 * a group without a match vanishes together with its heading. Each row asks catalogOffer what its
 * system can still do at the given points, and that one answer decides the pill, the subtitle and
 * whether the row reacts. The query text belongs to the caller, which lets it outlive this list.
 */
import { Fragment } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { matchesSearch } from '@/lib/searchText';
import { SearchField } from '@/ui/controls/SearchField';
import { showToast } from '@/ui/feedback/toast';
import { CheckIcon, LockIcon } from '@/ui/icons/icons';
import { GroupFooter, GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors, searchFill } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { SysLogo } from '../catalogue/SysLogo';
import type { SystemEntry } from '../catalogue/systemEntry';
import { systemGivesText, systemSearchText, useSysName } from '../catalogue/systemTexts';
import type { Catalog } from '../catalogue/useCatalog';
import { ListMessage } from '../layout/ListMessage';
import { LOGO_SIZE, LogoRow, LogoRowSeparator, LogoRowText } from '../layout/LogoRow';
import { LoadingBlock } from '../layout/notices';
import { groupCatalog } from './catalogGroups';
import { catalogOffer, type CatalogPoint } from './catalogPoints';

/**
 * The points come unfiltered, with those that cannot take a given system among them; catalogOffer
 * sorts them out per row.
 */
type RowProps = {
  points: CatalogPoint[];
  onPick: (sys: SystemEntry) => void;
};

type Props = RowProps & { catalog: Catalog; query: string; onQueryChange: (text: string) => void };

export function CatalogList({ catalog, query, onQueryChange, points, onPick }: Props) {
  const t = useT();
  const sysName = useSysName();
  const { bottom } = useSafeAreaInsets();
  // Systems marked as soon are dropped before the search, so a query cannot bring them up either.
  // The displayed name is part of the searched text, so people can find a system by what they read
  // on its row.
  const searchable = catalog.all
    .filter(({ soon }) => !soon)
    .map((sys) => ({ sys, text: `${sysName(sys)} ${systemSearchText(sys, t)}` }));
  // Filtering has to come before grouping: groupCatalog leaves out empty groups, so a length of
  // zero means that no system matched.
  const groups = groupCatalog(
    searchable.filter(({ text }) => matchesSearch(text, query)).map(({ sys }) => sys),
  );

  // Runs only when no group is left, so rows that are already here stay visible during a reload or
  // after an error. Loading wins over the error, and "nothing found" appears only when neither
  // holds.
  function withoutRows() {
    if (catalog.loading) return <LoadingBlock />;
    if (catalog.error)
      return (
        <FailedBlock
          text={t('mng.geo.loadError')}
          hint={t('mng.geo.loadErrorHint')}
          onRetry={catalog.retry}
        />
      );
    return <ListMessage title={t('dm.nothingFound')} hint={t('mng.cat.emptySub')} />;
  }

  // The search field sits outside the scroll area and stays in place while the rows move.
  return (
    <>
      <SearchField
        value={query}
        onChangeText={onQueryChange}
        placeholder={t('mng.cat.search')}
        background={searchFill}
        style={styles.search}
      />
      <SheetScroll contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + 24 }}>
        {groups.map(({ id, titleKey, items }) => (
          <Fragment key={id}>
            {id === 'private' ? (
              <View style={styles.privateLabel}>
                <LockIcon size={13} color={colors.textSecondary} />
                <AppText style={groupLabelText}>{t(titleKey)}</AppText>
              </View>
            ) : (
              <GroupLabel>{t(titleKey)}</GroupLabel>
            )}
            <RowGroup separator={<LogoRowSeparator />}>
              {items.map((sys) => (
                <CatalogRow key={sys.id} sys={sys} points={points} onPick={onPick} />
              ))}
            </RowGroup>
            {id === 'private' && <GroupFooter>{t('mng.cat.privateFooter')}</GroupFooter>}
          </Fragment>
        ))}
        {groups.length > 0 ? <GroupFooter>{t('mng.src.footer')}</GroupFooter> : withoutRows()}
      </SheetScroll>
    </>
  );
}

/** Below this width, for texts of the normal size, a pill goes under the texts: beside them it leaves no room for a whole word. */
const NARROW_WIDTH = { connected: 380, free: 340 };

/**
 * With "needsCity" the row is disabled and its subtitle says why. With "connected" it can still be
 * pressed, but answers with a toast and never calls onPick. "add" and "connect" both pick the
 * system and differ only in the pill's label.
 */
export function CatalogRow({ sys, points, onPick }: RowProps & { sys: SystemEntry }) {
  const t = useT();
  const sysName = useSysName();
  const { width, fontScale } = useWindowDimensions();
  const offer = catalogOffer(sys, points);
  const atLimit = offer === 'connected';
  const needsCity = offer === 'needsCity';
  // Dividing by the font scale treats large text like a narrower screen. A width of 390 at scale
  // 1.2 gives 325, under both limits, so the pill goes below. At 360 and scale 1 only the wider
  // "connected" pill moves down, since 360 is under 380 but not under 340.
  const isNarrow = width / fontScale < NARROW_WIDTH[atLimit ? 'connected' : 'free'];

  // The result is placed either beside the texts or under them, never both. The narrow branch
  // tests needsCity itself, because a null pill would still leave a wrapper with its margin.
  function pill() {
    if (needsCity) return null;
    if (atLimit) return <Pill done label={t('onb.connect.connected')} />;
    return <Pill label={t(offer === 'add' ? 'common.add' : 'onb.connect.connect')} />;
  }

  return (
    <LogoRow
      disabled={needsCity}
      onPress={() => (atLimit ? showToast(t('mng.cat.alreadyToast'), 'edge') : onPick(sys))}
    >
      <SysLogo sys={sys} size={LOGO_SIZE} />
      <LogoRowText
        title={sysName(sys)}
        sub={needsCity ? t('mng.pt.needCity') : systemGivesText(sys, t)}
      >
        {isNarrow && !needsCity && <View style={styles.pillBelow}>{pill()}</View>}
      </LogoRowText>
      {!isNarrow && pill()}
    </LogoRow>
  );
}

/**
 * Takes no presses of its own; the surrounding row handles them.
 */
function Pill({ label, done = false }: { label: string; done?: boolean }) {
  return (
    <View style={[styles.pill, { backgroundColor: done ? colors.okSoft : colors.brandSoft }]}>
      {done && <CheckIcon size={15} color={colors.ok} />}
      <AppText style={[styles.pillText, { color: done ? colors.ok : colors.brand }]}>
        {label}
      </AppText>
    </View>
  );
}

/**
 * The pill's radius is half its height, which makes the ends round. In pillBelow, flex-start keeps
 * the pill as wide as its label instead of stretching it.
 */
const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginTop: 12, marginBottom: 4 },
  privateLabel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginTop: 22,
    marginBottom: 8,
    marginLeft: 4,
  },
  pillBelow: { alignSelf: 'flex-start', marginTop: 3 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  pillText: { fontFamily: fonts.bodySemi, fontSize: 14 },
});
