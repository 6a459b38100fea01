/*
 * Lists the shared dashboards with a switch each for one member's access, and filters them by
 * name. The grants belong to the editor: the switches and the select-all link read `granted` and
 * hand `update` a function that turns the old ids into new ones. Only the search text and the
 * measured width are kept here. As long as `granted` is missing, the count is blank and the
 * select-all link is hidden.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Dashboard } from '@/dashboards/dashboard';
import { useT } from '@/i18n/translate';
import { toggleId, toggleIds } from '@/lib/idLists';
import { matchesSearch } from '@/lib/searchText';
import { SearchField } from '@/ui/controls/SearchField';
import { Private } from '@/ui/feedback/Private';
import { GroupFooter, GroupRow } from '@/ui/lists/InsetGroup';
import { RowSwitch } from '@/ui/lists/ListRow';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { searchFill } from '@/ui/tokens/colors';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { GrantsRetry } from '../grants/GrantsRetry';
import type { GrantEditor } from '../grants/useGrantEditor';
import { EmptyCaption, SelectAllLink } from '../kit/texts';

/** From this width the toolbar fits into one row. */
const WIDE = 560;

/**
 * `name` is the member's and appears just in the footer.
 */
type Props = { name: string; shared: Dashboard[]; editor: GrantEditor };

/** A switch for each shared dashboard that the member may see. */
export function MemberDashboards({ name, shared, editor }: Props) {
  const t = useT();
  const [search, setSearch] = useState('');
  const [wide, setWide] = useState(false);
  const { granted, update } = editor;
  const matching = shared.filter((dashboard) => matchesSearch(dashboard.name, search));
  // Dashboards for directors are left out, so that selecting all can't grant them; their own
  // switches are off and disabled.
  const toggleable = matching.filter(({ headOnly }) => !headOnly).map(({ id }) => id);
  const allOn = toggleable.every((id) => granted?.includes(id));
  // Counted over the whole list, whatever the search shows: five shared dashboards with one for
  // directors give a total of 4.
  const total = shared.filter(({ headOnly }) => !headOnly).length;

  const count = granted ? t('mem.sees', { n: granted.length, total }) : '';
  // One field for two places: above the toolbar when narrow, inside it when wide. Changing place
  // mounts it anew, and the text survives because `search` is kept in this component.
  const field = (
    <SearchField
      value={search}
      placeholder={t('dash.searchDash')}
      background={searchFill}
      onChangeText={setSearch}
      style={wide && styles.wideField}
    />
  );

  // The block's own width counts, not the window's. The first render is narrow until the layout is
  // measured, and a width of exactly 560 is already wide.
  return (
    <View
      style={styles.block}
      onLayout={({ nativeEvent }) => setWide(nativeEvent.layout.width >= WIDE)}
    >
      <GrantsRetry editor={editor} />
      {!wide && field}
      <View style={styles.toolbar}>
        <AppText style={groupLabelText}>
          {search.trim() ? t('dm.found', { n: matching.length }) : count}
        </AppText>
        {wide && field}
        {granted && toggleable.length > 0 && (
          <SelectAllLink
            allOn={allOn}
            onPress={() => update((ids) => toggleIds(ids, toggleable, !allOn))}
          />
        )}
      </View>
      <RowGroup>
        {matching.map(({ id, name: label, headOnly }) => (
          <GroupRow
            key={id}
            masked
            label={label}
            caption={headOnly ? t('mem.directorOnly') : undefined}
          >
            <RowSwitch
              label={label}
              value={!headOnly && granted?.includes(id)}
              disabled={headOnly}
              onToggle={() => update((ids) => toggleId(ids, id))}
            />
          </GroupRow>
        ))}
        {matching.length === 0 && <EmptyCaption>{t('dm.nothingFound')}</EmptyCaption>}
      </RowGroup>
      <Private>
        <GroupFooter>{t('mng.acc.memberFooter', { name })}</GroupFooter>
      </Private>
    </View>
  );
}

/**
 * The toolbar's minimum height keeps the list from jumping when the count is blank at first.
 */
const styles = StyleSheet.create({
  block: { marginTop: 22 },
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 22,
    marginTop: 14,
    marginBottom: 8,
    marginHorizontal: 4,
  },
  wideField: { flex: 1, minWidth: 160 },
});
