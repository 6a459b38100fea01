/*
 * Shows the user's organisations in a sheet to switch between, rename or add to. The number of
 * organisations picks the layout: a short plain list with a button, or a tall card with search and
 * a fixed footer. Both layouts get the same row callbacks: a pick closes the sheet, and a rename
 * opens a second sheet on top of it. Creating is put off until this sheet has gone.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ListMessage } from '@/data/layout/ListMessage';
import { useT } from '@/i18n/translate';
import { matchesSearch } from '@/lib/searchText';
import { apiEnabled } from '@/platform/network/service';
import { renameOrganization, useOrgs, type Org } from '@/session/organisations';
import { Button } from '@/ui/controls/Button';
import { SearchField } from '@/ui/controls/SearchField';
import { PlusGlyph } from '@/ui/icons/icons';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { useFollowUp } from '@/ui/sheet/followUp';
import { RenameSheet } from '@/ui/sheet/RenameSheet';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetFlatList } from '@/ui/sheet/sheetContent';
import { SheetCreateFooter } from '@/ui/sheet/SheetFooter';
import { OrgRow } from './OrgRow';

/** Up to this many fit a short sheet, and need no search. */
const FEW = 6;

/**
 * The owner controls visibility; onCreateOrg is called after the sheet is dismissed, not at the
 * press.
 */
type Props = { visible: boolean; onClose: () => void; onCreateOrg: () => void };

export function OrgSwitcherSheet({ visible, onClose, onCreateOrg }: Props) {
  const t = useT();
  const orgs = useOrgs();
  // Six organisations still give the short sheet, seven the searchable card. The same flag drives
  // the sheet's card form, the list and the create button, so they can't disagree.
  const many = orgs.length > FEW;
  // Doubles as the open flag of the rename sheet: null means closed. Saving checks it again, so
  // nothing is renamed without a subject.
  const [renamed, setRenamed] = useState<Org | null>(null);
  const followUp = useFollowUp();
  const rows = { onPicked: onClose, onRename: setRenamed };

  function create() {
    // Queued before closing, because the sheet runs the follow-up from onDismissed; queued later,
    // it could miss that moment.
    followUp.later(onCreateOrg);
    onClose();
  }

  return (
    <Sheet
      card={many}
      visible={visible}
      name="org_switcher"
      title={t('org.listTitle')}
      onClose={onClose}
      onDismissed={followUp.run}
    >
      {many ? (
        <SearchableOrgs {...rows} />
      ) : (
        orgs.map((org) => <OrgRow key={org.id} org={org} {...rows} />)
      )}
      {apiEnabled && many && <SheetCreateFooter label={t('dash.createOrg')} onPress={create} />}
      {apiEnabled && !many && (
        <Button
          label={t('dash.createOrg')}
          icon={<PlusGlyph />}
          onPress={create}
          style={styles.create}
        />
      )}
      <RenameSheet
        visible={renamed !== null}
        title={t('org.renameTitle')}
        subjectId={renamed?.id ?? ''}
        initialName={renamed?.name ?? ''}
        savedMessage={t('org.nameSaved')}
        onSave={async (name) => renamed && renameOrganization(renamed.id, name)}
        onClose={() => setRenamed(null)}
      />
    </Sheet>
  );
}

type RowsProps = { onPicked: () => void; onRename: (org: Org) => void };

/**
 * The query lives here and not in the sheet, so typing re-renders just this part, and the text is
 * gone once the component unmounts.
 */
function SearchableOrgs(rows: RowsProps) {
  const t = useT();
  // The bottom inset is added to the list's padding, so the last row can scroll clear of the
  // screen's edge.
  const { bottom } = useSafeAreaInsets();
  const [query, setQuery] = useState('');
  // Filtered anew on each render from the live list, so a renamed organisation appears or drops
  // out according to its new name.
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
        renderItem={({ item }) => <OrgRow org={item} {...rows} />}
        initialNumToRender={14}
        keyboardDismissMode={DISMISS_ON_DRAG}
        contentContainerStyle={{ paddingHorizontal: 20, paddingBottom: bottom + 24 }}
        ListEmptyComponent={<ListMessage title={t('dm.nothingFound')} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginTop: 12, marginBottom: 4 },
  create: { marginTop: 18 },
});
