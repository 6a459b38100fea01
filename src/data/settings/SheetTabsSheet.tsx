/*
 * Lets the user switch spreadsheet tabs on or off and describe them, then saves the result. The
 * load brings the document's tabs together with the tabs already connected. Only the user's own
 * edits are held as state; the full draft is laid together from the connected tabs and those edits
 * on each render, and `diffTabs` derives from it what to send and whether saving is allowed.
 * Saving repeats that step on the newest list from the service, so the edits are applied to what
 * is stored by then.
 */
import { StyleSheet, View } from 'react-native';
import { connections } from '@/api/data/connections';
import { custom } from '@/api/data/custom';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { Button } from '@/ui/controls/Button';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { confirmUnsaved } from '@/ui/feedback/confirmUnsaved';
import { Private } from '@/ui/feedback/Private';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { GroupFooter, GroupRow } from '@/ui/lists/InsetGroup';
import { RowSwitch } from '@/ui/lists/ListRow';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { rowCount } from '../forms/rowCount';
import { field } from '../forms/wizardStyles';
import { BindingSheet, type BindingSheetProps } from '../layout/BindingSheet';
import { LoadingBlock } from '../layout/notices';
import {
  buildTabRows,
  choiceOf,
  diffTabs,
  editedTabs,
  MAX_DESCRIPTION,
  type SheetTabRow,
  type TabChoice,
  type TabsDraft,
} from './tabsDraft';

/**
 * Shared by all openings, so it must never be changed in place; a row's change copies the map
 * first.
 */
const NOTHING_EDITED: TabsDraft = new Map();

type Props = BindingSheetProps & { url: string; onSaved: () => void };

/** Which tabs of a connected spreadsheet are loaded, and how they are described to the AI. */
export function SheetTabsSheet(props: Props) {
  // Another binding or a new opening mounts the sheet afresh, so no state passes from one binding
  // to the next.
  return <SheetTabs key={`${props.bindingId}:${useOpeningKey(props.visible)}`} {...props} />;
}

function SheetTabs(props: Props) {
  const { visible, sys, orgId, bindingId, url, onClose, onSaved } = props;
  const t = useT();
  // A hidden sheet has a null key. The address is part of the key because the list of tabs is read
  // from that document.
  const { data, status, retry } = useLoad(visible ? `${orgId}|${bindingId}|${url}` : null, () =>
    loadTabs(props),
  );
  // Holds only the tabs the user touched, stored under the binding's id, not the whole draft.
  const [edited, setEdited, settle] = useKeptInput<TabsDraft>(
    `sheetTabs/${bindingId}`,
    NOTHING_EDITED,
    visible,
  );
  const [busy, whileSaving] = useSingleFlight();

  // Both lists are empty until the load is done, so the lines below can run at once; the rows, the
  // hint and the save button wait for `data`.
  const { rows = [], current = [] } = data ?? {};
  const draft = editedTabs(current, edited);
  const { tables, removes, dirty, valid } = diffTabs(rows, current, draft);

  async function save() {
    // The callback works from `newest`, not from the list on screen. If a colleague has connected
    // 'Staff' while the user was adding 'Plan', the list sent holds both; sending the on-screen
    // draft would drop 'Staff'.
    const saved = await whileSaving(() =>
      saveWithFeedback(
        () =>
          connections.changeSheetTabs(
            orgId,
            sys.id,
            bindingId,
            (newest) => diffTabs(rows, newest, editedTabs(newest, edited)).tables,
          ),
        { saved: t('srcTabs.saved'), failed: t('srcTabs.saveFailed') },
      ),
    );
    // Without a result there is no outcome to act on, so the kept edits and the sheet are left as
    // they are.
    if (!saved) return;
    // The outcome is passed on in both cases, before the sheet closes. After a failure the sheet
    // stays open with the edits in place.
    settle(saved.ok);
    if (!saved.ok) return;
    onSaved();
    onClose();
  }

  function askToSave() {
    // Saving is immediate unless a connected tab would be removed; then the user has to confirm
    // first.
    if (!removes) return void save();
    confirmSheet({
      title: t('srcTabs.removeTitle'),
      actions: [{ label: t('common.save'), destructive: true, onPress: () => void save() }],
    });
  }

  return (
    <BindingSheet
      of={props}
      name="source_sheet_tabs"
      title={t('srcTabs.title')}
      busy={busy}
      dirty={dirty}
      onCloseAttempt={() =>
        confirmUnsaved({ onSave: valid ? askToSave : undefined, onDiscard: onClose })
      }
      footer={
        data && (
          <Button
            label={t('common.save')}
            haptic={false}
            disabled={!dirty || !valid}
            loading={busy}
            onPress={askToSave}
          />
        )
      }
    >
      <AppText style={styles.lead}>{t('srcTabs.lead')}</AppText>
      {status === 'loading' && <LoadingBlock />}
      {status === 'error' && <FailedBlock text={t('srcTabs.loadFailed')} onRetry={retry} />}
      {data && (
        <RowGroup>
          {rows.map((row) => (
            <TabRow
              key={row.name}
              row={row}
              choice={choiceOf(draft, row.name)}
              busy={busy}
              onChange={(choice) => setEdited(new Map(edited).set(row.name, choice))}
            />
          ))}
        </RowGroup>
      )}
      {data && !valid && (
        <GroupFooter>
          {t(tables.length === 0 ? 'srcTabs.noneSelected' : 'srcTabs.descsMissing')}
        </GroupFooter>
      )}
    </BindingSheet>
  );
}

/**
 * Fetches the document's tabs and the connected ones side by side; if either request fails, the
 * whole load fails, since rows built from one half would be wrong.
 */
async function loadTabs({ orgId, sys, bindingId, url }: Props) {
  const [document, { editable, tables }] = await Promise.all([
    custom.sheetsProbe(orgId, url),
    connections.sheetTabs(orgId, sys.id, bindingId),
  ]);
  // Thrown so that a binding with fixed tabs ends in the failed state instead of showing switches
  // that couldn't be saved.
  if (!editable) throw new Error('The tabs of this binding are fixed');
  // `current` is returned beside the rows because the draft starts from it and the diff is
  // measured against it.
  return { rows: buildTabRows(document.tabs, tables), current: tables };
}

type RowProps = {
  row: SheetTabRow;
  choice: TabChoice;
  busy: boolean;
  /**
   * Receives the complete new choice, not just the part that changed.
   */
  onChange: (choice: TabChoice) => void;
};

/**
 * Keeps no state of its own. Each change spreads the old choice, so switching a tab off hides its
 * description but carries the text along, ready for when it is switched on again.
 */
function TabRow({ row, choice, busy, onChange }: RowProps) {
  const t = useT();
  return (
    <View>
      <GroupRow
        masked
        label={row.name}
        caption={row.missing ? t('srcTabs.missing') : rowCount(row.rowsTotal ?? 0, t)}
      >
        <RowSwitch
          label={row.name}
          value={choice.on}
          disabled={busy}
          onToggle={() => onChange({ ...choice, on: !choice.on })}
        />
      </GroupRow>
      {choice.on && (
        <Private style={styles.description}>
          <AppText style={field.label}>{t('srcTabs.descLabel')}</AppText>
          <SheetTextInput
            multiline
            aria-label={`${t('srcTabs.descLabel')}: ${row.name}`}
            value={choice.description}
            onChangeText={(description) => onChange({ ...choice, description })}
            editable={!busy}
            maxLength={MAX_DESCRIPTION}
            placeholder={t('csrc.gs.descPh')}
            placeholderTextColor={colors.textTertiary}
            style={[field.input, styles.input]}
          />
        </Private>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lead: { marginVertical: 16, fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  description: { paddingHorizontal: 16, paddingBottom: 14 },
  input: { minHeight: 68, fontFamily: fonts.body, fontSize: 15, textAlignVertical: 'top' },
});
