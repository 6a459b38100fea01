import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ListMessage } from '../../data/layout/ListMessage';
import { useT } from '../../i18n/translate';
import { matchesSearch } from '../../lib/searchText';
import { switchOrg, useCurrentOrgId } from '../../session/currentOrg';
import { useOrgs, type Org } from '../../session/organisations';
import { SearchField } from '../../ui/controls/SearchField';
import { DISMISS_ON_DRAG } from '../../ui/keyboard/dismissOnDrag';
import { Sheet } from '../../ui/sheet/Sheet';
import { SheetFlatList } from '../../ui/sheet/sheetContent';
import { SheetRow } from '../../ui/sheet/SheetRow';
import { orgCaption } from './OrgCard';

/** Up to this many fit a short sheet, and need no search. */
const FEW = 6;

type Props = { visible: boolean; onClose: () => void };

export function OrgSwitcherSheet({ visible, onClose }: Props) {
  const t = useT();
  const orgs = useOrgs();
  const many = orgs.length > FEW;
  return (
    <Sheet
      card={many}
      visible={visible}
      name="org_switcher"
      title={t('org.listTitle')}
      onClose={onClose}
    >
      {many ? (
        <SearchableOrgs onPicked={onClose} />
      ) : (
        orgs.map((org) => <OrgRow key={org.id} org={org} onPicked={onClose} />)
      )}
    </Sheet>
  );
}

function SearchableOrgs({ onPicked }: { onPicked: () => void }) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const [query, setQuery] = useState('');
  const found = useOrgs().filter(({ name }) => matchesSearch(name, query));
  return (
    <>
      <SearchField
        value={query}
        onChangeText={setQuery}
        placeholder={t('org.searchPlaceholder')}
        style={styles.search}
      />
      <SheetFlatList
        data={found}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <OrgRow org={item} onPicked={onPicked} />}
        initialNumToRender={14}
        keyboardDismissMode={DISMISS_ON_DRAG}
        contentContainerStyle={{ paddingHorizontal: 20, paddingBottom: bottom + 24 }}
        ListEmptyComponent={<ListMessage title={t('dm.nothingFound')} />}
      />
    </>
  );
}

function OrgRow({ org, onPicked }: { org: Org; onPicked: () => void }) {
  const t = useT();
  const selected = useCurrentOrgId() === org.id;
  return (
    <SheetRow
      masked
      label={org.name}
      sub={orgCaption(org, t)}
      selected={selected}
      onPress={() => {
        switchOrg(org.id);
        onPicked();
      }}
    />
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginTop: 12, marginBottom: 4 },
});
