/*
 * Shows a binding's settings and saves the ones that may be edited. Loaded fields and the user's
 * edits meet in `settingsDraft`, which decides whether there is something to save, whether it is
 * valid and what is sent. Ordinary edits go through kept input, while secrets stay in plain
 * component state. Spreadsheet sources also load their tabs, to show a count and, where allowed, a
 * way into the tabs sheet. Saving, leaving and closing all pass through the same dirty check, so
 * edits aren't dropped without a question.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { connections, type SettingsField } from '@/api/data/connections';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { links } from '@/platform/system/links';
import { orgGuard } from '@/session/orgGuard';
import { Button } from '@/ui/controls/Button';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { confirmUnsaved } from '@/ui/feedback/confirmUnsaved';
import { Private } from '@/ui/feedback/Private';
import { notifySaved, saveErrorMessage } from '@/ui/feedback/saveFeedback';
import { FieldStaticRow } from '@/ui/forms/fieldRows';
import { StatusNote } from '@/ui/forms/StatusNote';
import { useFormFailure } from '@/ui/forms/useFormFailure';
import { GroupFooter, InsetGroup } from '@/ui/lists/InsetGroup';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { Revealed } from '@/ui/screen/revealed';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { AppText } from '@/ui/text/AppText';
import { useSysName } from '../catalogue/systemTexts';
import { settingsErrorText } from '../forms/settingsErrorText';
import { BindingSheet, type BindingSheetProps } from '../layout/BindingSheet';
import { ListMessage } from '../layout/ListMessage';
import { LogoRow } from '../layout/LogoRow';
import { LoadingBlock } from '../layout/notices';
import { SettingRow } from './SettingRow';
import { inputText, settingsDraft, sheetOpenUrl, type Edits } from './settingsDraft';

type Props = BindingSheetProps & {
  onSaved: () => void;
  onOpenObject: () => void;
  onOpenTabs: (url: string) => void;
};

/**
 * Starting value for both edit maps, so it must not be changed in place; each edit builds a new
 * map.
 */
const NO_EDITS: Edits = new Map();

/** A binding's credentials and configuration, as the service describes them. */
export function SourceSettingsSheet(props: Props) {
  // A different binding or a new opening starts from fresh state, which also drops any secret
  // typed before.
  return <Settings key={`${props.bindingId}:${useOpeningKey(props.visible)}`} {...props} />;
}

function Settings(props: Props) {
  const { visible, sys, orgId, bindingId, onClose, onSaved, onOpenObject, onOpenTabs } = props;
  const t = useT();
  const sysName = useSysName();
  const isSheets = sys.id === 'gsheets';
  const key = visible ? `${orgId}|${bindingId}` : null;
  const settings = useLoad(key, () => connections.settings(orgId, sys.id, bindingId));
  // Only spreadsheets have tabs, and the request waits until the settings are there; until then
  // the key is null.
  const tabs = useLoad(isSheets && settings.data ? key : null, () =>
    connections.sheetTabs(orgId, sys.id, bindingId),
  );
  const [open, setOpen, settle] = useKeptInput(`sourceSettings/${bindingId}`, NO_EDITS, visible);
  // A typed secret isn't kept any longer than it is needed.
  const [secrets, setSecrets] = useState(NO_EDITS);
  const [saving, setSaving] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const signalFailure = useFormFailure();

  const fields = settings.data?.fields ?? [];
  // The two maps don't overlap, as a field writes to one or the other by its `secure` flag.
  // Together they form the full set of edits.
  const edits = new Map([...open, ...secrets]);
  const readOnly = fields.filter(({ editable }) => !editable);
  const { dirty, valid, needsConfirmation, payload } = settingsDraft(fields, edits);
  // Empty when there is no link; the tabs can't be opened then, because the tabs sheet needs the
  // address.
  const url = fields.find((field) => field.key === 'url')?.value ?? '';
  const tabsEditable = tabs.data?.editable === true && url !== '';

  async function save() {
    // Taken before the request, to tell afterwards whether the user is still in the organisation
    // the settings belong to.
    const isSameOrg = orgGuard();
    Keyboard.dismiss();
    setSaving(true);
    setError(null);
    try {
      await connections.saveSettings(orgId, sys.id, bindingId, payload);
    } catch (refusal) {
      // The kept edits are told of the failure, and the return makes sure that nothing below runs
      // for a refused save.
      settle(false);
      return fail(refusal);
    }
    // Comes before the organisation check on purpose: the save went through, so the kept edits are
    // settled even if the user has moved on.
    settle(true);
    // From here on everything touches the screen, which may belong to another organisation by now.
    if (!isSameOrg()) return;
    setSecrets(NO_EDITS);
    onSaved();
    onClose();
    notifySaved(t('mng.set.saved'));
  }

  function fail(refusal: unknown) {
    // A settings-specific text comes first; when there is none, the general save message takes
    // over.
    const message =
      settingsErrorText(refusal, sysName(sys), t) ??
      saveErrorMessage(refusal, t('mng.set.saveFailed'));
    signalFailure(message);
    setError(message);
    // Only a failure frees the form again, so that the user can correct the input and retry; after
    // a success the sheet closes.
    setSaving(false);
  }

  function askToSave() {
    // Some edits, such as a changed link, need a confirmation; a new title is saved at once.
    if (!needsConfirmation) return void save();
    confirmSheet({
      title: t('mng.set.linkChangeTitle'),
      actions: [{ label: t('common.save'), onPress: () => void save() }],
    });
  }

  // Runs `next` directly when nothing was edited. Otherwise the user is asked first, and `next`
  // runs only if the edits are discarded; saving isn't offered on this way out.
  const leaveFor = (next: () => void) => (dirty ? confirmUnsaved({ onDiscard: next }) : next());

  function rowOf(field: SettingsField) {
    // Read-only fields of a spreadsheet get rows of their own below; an editable one falls through
    // to the ordinary row even if its key is 'url' or 'tables'.
    const fixed = isSheets && !field.editable;
    if (fixed && field.key === 'url' && url) {
      return (
        <FieldStaticRow
          key={field.key}
          stacked
          label={t('mng.set.sheetLinkLabel')}
          value={url}
          valueLines={2}
          onPress={() => void links.open(sheetOpenUrl(url))}
        />
      );
    }
    // Until the tabs have arrived the row shows the field's own value or a dash, then the count.
    // The chevron and the press handler appear together, only when the tabs may be edited.
    if (fixed && field.key === 'tables') {
      return (
        <FieldStaticRow
          key={field.key}
          testID={tabsEditable ? 'setting-tabs' : `setting-static-${field.key}`}
          label={t('mng.set.tabsLabel')}
          value={
            tabs.data
              ? t('mng.set.tabsCount', { n: tabs.data.tables.length })
              : (field.value ?? '—')
          }
          trailing={tabsEditable && <RowChevron />}
          onPress={tabsEditable ? () => leaveFor(() => onOpenTabs(url)) : undefined}
        />
      );
    }
    // The setter gets a function and copies the map, so two quick edits build on each other
    // instead of one overwriting the other.
    return (
      <SettingRow
        key={field.key}
        field={field}
        text={inputText(field, edits)}
        saving={saving}
        onChangeText={(text) =>
          (field.secure ? setSecrets : setOpen)((old) => new Map(old).set(field.key, text))
        }
      />
    );
  }

  // Footers under the fields. The texts double as React keys, so they have to differ from one
  // another.
  function notes(): string[] {
    // Nothing is said while the tabs load: `tabsEditable` may still be false then and would pick
    // the wrong footer.
    if (isSheets)
      return tabs.status === 'loading'
        ? []
        : [t(tabsEditable ? 'mng.set.sheetsFooter' : 'mng.set.sheetsFooterFixed')];
    // Empty notes are dropped and repeated ones merged: 'A', 'A' and null leave just 'A'.
    const own = [...new Set(readOnly.flatMap(({ note }) => note || []))];
    // The general read-only note steps in only when there are read-only fields and none of them
    // explains itself.
    return own.length === 0 && readOnly.length > 0 ? [t('mng.set.readonly')] : own;
  }

  return (
    <BindingSheet
      of={props}
      name="source_settings"
      title={t('mng.src.settings')}
      busy={saving}
      dirty={dirty}
      onCloseAttempt={() =>
        confirmUnsaved({ onSave: valid ? askToSave : undefined, onDiscard: onClose })
      }
      footer={
        fields.length > readOnly.length && (
          <Button
            label={t('common.save')}
            haptic={false}
            disabled={!dirty || !valid}
            loading={saving}
            onPress={askToSave}
          />
        )
      }
    >
      {settings.status === 'loading' && <LoadingBlock />}
      {settings.status === 'error' && (
        <FailedBlock text={t('mng.set.loadFailed')} onRetry={settings.retry} />
      )}
      {settings.status === 'ready' && fields.length === 0 && (
        <ListMessage title={t('mng.set.empty')} />
      )}
      {fields.length > 0 && (
        <Private style={styles.group}>
          <RowGroup>{fields.map(rowOf)}</RowGroup>
        </Private>
      )}
      {notes().map((note) => (
        <GroupFooter key={note}>{note}</GroupFooter>
      ))}
      {fields.some(({ secure, editable }) => secure && editable) && (
        <GroupFooter>{t('mng.conn.encryptedNote')}</GroupFooter>
      )}
      {sys.geo && readOnly.length > 0 && (
        <InsetGroup variant="card" style={styles.group}>
          <LogoRow disabled={saving} onPress={() => leaveFor(onOpenObject)}>
            <AppText style={styles.link}>{t('mng.set.openObject')}</AppText>
            <RowChevron />
          </LogoRow>
        </InsetGroup>
      )}
      {error && (
        <Revealed>
          <StatusNote kind="bad" text={error} />
        </Revealed>
      )}
    </BindingSheet>
  );
}

const styles = StyleSheet.create({ group: { marginTop: 18 }, link: { flex: 1, fontSize: 16 } });
