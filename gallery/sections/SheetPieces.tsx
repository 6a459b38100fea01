/*
 * Gathers the smaller parts that sheets are built from, each in a named state: title bars, rows, a
 * search field and a retry banner. Those take fixed sample text, and apart from the search field
 * they hold no state here. The rename sheet and the two-page sheet need state of their own, so
 * each sits in its own component behind a button that opens it. One toast host stands beside the
 * list for the whole section.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { SearchField } from '@/ui/controls/SearchField';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { ModalTitleBar } from '@/ui/sheet/ModalTitleBar';
import { useModalOverlayRoute } from '@/ui/sheet/paging/modalOverlayRoute';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { RenameSheet } from '@/ui/sheet/RenameSheet';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetCreateFooter } from '@/ui/sheet/SheetFooter';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { State, States } from '../States';

/**
 * One shared do-nothing handler, for pieces shown for their looks, where a press has nothing to
 * change.
 */
const nothing = () => {};

export default function SheetPieces() {
  // Keeps the search field controlled, so typed text shows up in it. Nothing else reads the query,
  // and no rows are filtered by it.
  const [query, setQuery] = useState('');
  return (
    <>
      <States>
        <State name="title bars">
          <View style={styles.surface}>
            <ModalTitleBar title="Сатуу түйүнү" onClose={nothing} onBack={nothing} />
            <ModalTitleBar title="Kurum bilgileri" onClose={nothing} leadingClose />
            <ModalTitleBar
              title="Башкаруу панелдери"
              onClose={nothing}
              leadingClose
              action={{ label: 'Сактоо', onPress: nothing }}
            />
            <ModalTitleBar
              title="Выбор периода"
              onClose={nothing}
              onBack={nothing}
              action={{ label: 'Готово', onPress: nothing, disabled: true }}
            />
          </View>
        </State>
        <State name="rows">
          <View style={[styles.surface, styles.padded]}>
            <SheetRow label="Толук отчёт" onPress={nothing} />
            <SheetRow
              selected
              masked
              label="Бишкек, Чүй проспектиси, 114, экинчи кабаттагы чоң дүкөн"
              sub="Акыркы маалымат бүгүн саат 14:05те келди"
              onPress={nothing}
            />
            <SheetRow
              label="Yalnızca özet"
              sub="PDF"
              onPress={nothing}
              trailing={<AppText>⋯</AppText>}
            />
          </View>
        </State>
        <State name="search">
          <SearchField
            value={query}
            onChangeText={setQuery}
            placeholder="Издөө"
            background={colors.card}
          />
        </State>
        <State name="retry">
          <RetryBanner
            message="Отчётторду жүктөө мүмкүн болбоду. Интернет байланышын текшериңиз."
            actionLabel="Кайталоо"
            onPress={nothing}
          />
        </State>
        <Renaming />
        <Pages />
      </States>
      <ToastHost />
    </>
  );
}

/**
 * Runs the rename sheet against a pretend save. The component owns both the visibility and the
 * accepted name, and the sheet gets the name back through `initialName` after a save.
 */
function Renaming() {
  const [visible, setVisible] = useState(false);
  const [name, setName] = useState('Kadıköy şubesi');

  // The promise carries the outcome to the sheet: it resolves once the name is stored and rejects
  // when the name is refused.
  async function save(next: string) {
    // The 600 ms wait leaves the save pending long enough for the sheet's busy state to be seen.
    await new Promise((resolve) => setTimeout(resolve, 600));
    // An exclamation mark is the switch for the failing case: "Moda" is stored, while "Moda!"
    // throws before `setName`, so the button goes on showing the old name.
    if (next.includes('!')) throw new Error('No such name');
    setName(next);
  }

  return (
    <>
      <Button label={`Rename ${name}`} onPress={() => setVisible(true)} />
      <RenameSheet
        visible={visible}
        title="Adını değiştir"
        hint="Yeni adı ekibinizdeki herkes görür."
        subjectId="sample"
        initialName={name}
        savedMessage="Ad değiştirildi"
        onSave={save}
        onClose={() => setVisible(false)}
      />
    </>
  );
}

/**
 * Combines two kinds of paging in one sheet. Moving between the list and the new-report page swaps
 * the content by `page`, while pressing a report row opens the `detail` overlay through the
 * sheet's `modalHost`.
 */
function Pages() {
  const [visible, setVisible] = useState(false);
  // Lives outside the sheet's content, and closing the sheet does not reset it. A sheet closed on
  // 'new' therefore opens on 'new' the next time, with its back arrow present.
  const [page, setPage] = useState('list');
  // The type argument ties both ends together: what `open` is given is what the `host` callback
  // receives. Pressing the row with index 2 passes "Отчёт 3", and the overlay's button then reads
  // "Leave Отчёт 3".
  const detail = useModalOverlayRoute<{ title: string }>('detail');
  // Title, back handler, slide direction and content all derive from this one flag, so they change
  // in the same render. Going to 'new' gives 'forward' and a back handler; returning to 'list'
  // gives 'backward' and removes the handler.
  const first = page === 'list';
  return (
    <>
      <Button label="Pages" onPress={() => setVisible(true)} />
      <Sheet
        card
        visible={visible}
        title={first ? 'Отчёттор' : 'Жаңы отчёт'}
        onBack={first ? undefined : () => setPage('list')}
        onClose={() => setVisible(false)}
        modalHost={detail.host(({ title }, navigation) => (
          <View style={styles.screen}>
            <Button label={`Leave ${title}`} onPress={navigation.goBack} />
          </View>
        ))}
      >
        <PageSheetTransition pageKey={page} direction={first ? 'backward' : 'forward'}>
          {first ? (
            <>
              <SheetScroll contentContainerStyle={styles.padded}>
                {Array.from({ length: 20 }, (_, row) => (
                  <SheetRow
                    key={row}
                    label={`Отчёт ${row + 1}`}
                    onPress={() => detail.open({ title: `Отчёт ${row + 1}` })}
                  />
                ))}
              </SheetScroll>
              <SheetCreateFooter label="Жаңы отчёт" onPress={() => setPage('new')} />
            </>
          ) : (
            <View style={styles.padded}>
              <AppText>Бул жерде жаңы отчёттун шарттары турат.</AppText>
            </View>
          )}
        </PageSheetTransition>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  surface: { borderRadius: 16, backgroundColor: colors.card },
  padded: { paddingHorizontal: 20 },
  screen: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: colors.bg },
});
