/*
 * Takes a spreadsheet link, probes it and connects the tabs that the user picks and describes. The
 * document found becomes `rows`, and these together with the user's `draft` give the `tables` to
 * send and whether they are `valid`. An edit of the link drops the document, so it has to be
 * checked again before the footer offers to connect. The access details are loaded separately and
 * only shape the guidance; probing doesn't wait for them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetsDocument } from '@/api/data/custom';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { StatusNote } from '@/ui/forms/StatusNote';
import { GroupFooter } from '@/ui/lists/InsetGroup';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { AppText } from '@/ui/text/AppText';
import { rowCount } from '../forms/rowCount';
import { VERBATIM, WizardField } from '../forms/WizardField';
import { CheckRow, GuideStep } from '../forms/wizardParts';
import { surfaceStyles, type Surface } from '../forms/wizardStyles';
import {
  buildTabRows,
  choiceOf,
  diffTabs,
  MAX_DESCRIPTION,
  type SheetTabRow,
  type TabChoice,
  type TabsDraft,
} from '../settings/tabsDraft';
import { AccessDetails, useAccess } from './AccessDetails';
import { block } from './blockStyles';
import { customSources } from './customSources';
import { OfficeFileGuide } from './OfficeFileGuide';
import { useSourceWizard, type WizardProps } from './useSourceWizard';
import { WizardFooter } from './WizardFooter';

export function SheetsWizard(props: WizardProps) {
  const { orgId, pointIds, surface, onFinish } = props;
  const t = useT();
  // Only the link is kept input. The choices in `draft` are plain state and start empty when the
  // wizard is mounted again.
  const [link, setLink, settle] = useKeptInput(`source/gsheets/${pointIds.join()}`, '');
  // Choices by tab name. A change replaces the map with a copy, because React would skip the
  // render if the same map were changed in place. It outlives a new probe, so tabs of the same
  // name get their choices back.
  const [draft, setDraft] = useState<TabsDraft>(new Map());
  // The field shows the link as typed, while probing, connecting and the check for input use this
  // trimmed form. A link of spaces alone therefore counts as empty.
  const url = link.trim();
  const wizard = useSourceWizard<SheetsDocument>('gsheets', props, url !== '', settle);
  const { found, locked } = wizard;
  // Before a probe succeeds this works on an empty list, so `rows`, `tables` and `valid` can be
  // used below without a null check.
  const rows = buildTabRows(found?.tabs ?? [], []);
  const { tables, valid } = diffTabs(rows, [], draft);
  const access = useAccess();
  // Undefined while the details are loading, and empty when they arrive without an address.
  // `sharing` tells the two apart by `access.data`: during loading the share step stays as step 1
  // and pasting is step 2; without an address pasting becomes step 1.
  const address = access.data?.sheets_service_email;
  // Without an address there is nobody to share with.
  const sharing = !access.data || address;
  const box = [block.box, surfaceStyles(surface).block];

  // The keyboard's go key calls this as well as the button. The button is disabled for an empty
  // link but the key isn't, so the check has to be here too.
  function probe() {
    if (url) wizard.probe(() => customSources.sheetsProbe(orgId, url));
  }

  return (
    <>
      <View style={[box, block.guide]}>
        {sharing && (
          <GuideStep number={1} text={t('csrc.gs.share')}>
            <AccessDetails
              access={access}
              rows={[{ name: 'sheets_service_email' }]}
              surface={surface}
            />
          </GuideStep>
        )}
        <GuideStep last number={sharing ? 2 : 1} text={t('csrc.gs.paste')} />
      </View>
      <WizardField
        {...VERBATIM}
        label={t('csrc.gs.link')}
        surface={surface}
        value={link}
        editable={!locked}
        inputMode="url"
        placeholder="https://…"
        returnKeyType="go"
        onChangeText={(text) => {
          setLink(text);
          // Without this, the tabs of the old document could be connected under the new link,
          // since `connect` sends the current `url`.
          wizard.reset();
        }}
        onSubmitEditing={probe}
      />
      {found && rows.length === 0 && <StatusNote kind="bad" text={t('csrc.nothingFound')} />}
      {found && rows.length > 0 && (
        <>
          {!wizard.done && (
            <Private>
              <StatusNote kind="ok" text={t('csrc.gs.found', { title: found.title })} />
            </Private>
          )}
          <AppText style={block.lead}>{t('srcTabs.lead')}</AppText>
          <View style={box}>
            {rows.map((row) => (
              <TabChoiceRow
                key={row.name}
                row={row}
                choice={choiceOf(draft, row.name)}
                locked={locked}
                // An input inside a box contrasts with the box, not with the page.
                surface={surface === 'sheet' ? 'screen' : 'sheet'}
                onChange={(choice) => setDraft(new Map(draft).set(row.name, choice))}
              />
            ))}
          </View>
          {!valid && (
            <GroupFooter>
              {t(tables.length === 0 ? 'srcTabs.noneSelected' : 'srcTabs.descsMissing')}
            </GroupFooter>
          )}
        </>
      )}
      <WizardFooter
        wizard={wizard}
        canProbe={url !== ''}
        canConnect={valid}
        onProbe={probe}
        onConnect={() =>
          wizard.connect({ credentials: {}, config: { url, description: found?.title, tables } })
        }
        onFinish={onFinish}
        remedy={
          wizard.error?.code === 'GSHEETS_OFFICE_FILE' && (
            <OfficeFileGuide address={address} surface={surface} />
          )
        }
      />
    </>
  );
}

type RowProps = {
  row: SheetTabRow;
  choice: TabChoice;
  locked: boolean;
  surface: Surface;
  onChange: (choice: TabChoice) => void;
};

/**
 * Keeps no state of its own and hands each change up as a complete choice. Unticking turns `{ on:
 * true, description: 'Sales' }` into `{ on: false, description: 'Sales' }`, so the text is back
 * when the tab is ticked again.
 */
function TabChoiceRow({ row, choice, locked, surface, onChange }: RowProps) {
  const t = useT();
  return (
    <>
      <CheckRow
        on={choice.on}
        disabled={locked}
        title={row.name}
        caption={rowCount(row.rowsTotal ?? 0, t)}
        onPress={() => onChange({ ...choice, on: !choice.on })}
      />
      {choice.on && (
        <View style={styles.description}>
          <WizardField
            multiline
            label={t('srcTabs.descLabel')}
            aria-label={`${t('srcTabs.descLabel')}: ${row.name}`}
            surface={surface}
            value={choice.description}
            editable={!locked}
            maxLength={MAX_DESCRIPTION}
            placeholder={t('csrc.gs.descPh')}
            onChangeText={(description) => onChange({ ...choice, description })}
            style={styles.input}
          />
        </View>
      )}
    </>
  );
}

/**
 * The negative margin draws a description up towards the tab it belongs to.
 */
const styles = StyleSheet.create({
  description: { marginTop: -12, marginBottom: 10 },
  input: { minHeight: 64, textAlignVertical: 'top' },
});
