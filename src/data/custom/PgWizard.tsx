/*
 * Collects a PostgreSQL login, probes it for tables and connects the ticked ones. The typed fields
 * go through `pgConnection`, and its result gates probing, previews and connecting alike.
 * `useSourceWizard` holds the outcome of each step, and the footer offers the next one. An edit of
 * the login drops the tables found, and the fields are locked while a request runs, so the list on
 * screen belongs to the login above it. Once connected, the previews go and the load of the new
 * bindings appears.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PgTable } from '@/api/data/custom';
import { useT } from '@/i18n/translate';
import { StatusNote } from '@/ui/forms/StatusNote';
import { GroupFooter } from '@/ui/lists/InsetGroup';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { AppText } from '@/ui/text/AppText';
import { ChoiceField } from '../forms/ChoiceField';
import { rowCount } from '../forms/rowCount';
import { VERBATIM, WizardField } from '../forms/WizardField';
import { CheckRow } from '../forms/wizardParts';
import { surfaceStyles } from '../forms/wizardStyles';
import { AccessDetails, useAccess } from './AccessDetails';
import { block } from './blockStyles';
import { customSources } from './customSources';
import { NewSourceLoad } from './NewSourceLoad';
import {
  EMPTY_PG_FORM,
  parsePort,
  pgConnection,
  SSL_MODES,
  tableKey,
  tickedTables,
  type PgForm,
} from './pgForm';
import { TablePreview } from './TablePreview';
import { useSourceWizard, type WizardProps } from './useSourceWizard';
import { WizardFooter } from './WizardFooter';

/** The password lives in this component's state and nowhere else. */
export function PgWizard(props: WizardProps) {
  const { orgId, pointIds, surface, onFinish } = props;
  const t = useT();
  // The point ids are part of the key, so input kept for one location isn't offered to another.
  const [open, setOpen, settle] = useKeptInput(`source/pgext/${pointIds.join()}`, EMPTY_PG_FORM);
  const [password, setPassword] = useState('');
  // `open` has a password field too, but `edit` never writes to it, so it stays empty there. The
  // typed password has to come last in order to win.
  const form = { ...open, password };
  const [ticked, setTicked] = useState<string[]>([]);
  // Port and SSL mode are left out because they start with defaults. Counting them would make an
  // untouched form ask before leaving.
  const hasInput = Boolean(form.host || form.database || form.user || form.password);
  const wizard = useSourceWizard<PgTable[]>('pgext', props, hasInput, settle);
  const { found, locked } = wizard;
  const connection = pgConnection(form);
  // `ticked` isn't cleared when the login changes, so a second probe that finds the same tables
  // shows them ticked again. Keys without a matching table drop out here and are not sent.
  const tables = tickedTables(found ?? [], ticked);
  const access = useAccess();
  // Without either there is no address to allow and nothing to run.
  const guided = !access.data || access.data.egress_ip || access.data.pg_readonly_sql;
  const box = [block.box, surfaceStyles(surface).block];

  // Splits the password off before the rest is merged into the kept input. For example, `{ host:
  // 'db' }` changes `open`, while `{ password: 'x' }` changes only the component's own state.
  function edit({ password: typed, ...change }: Partial<PgForm>) {
    // The comparison is with `undefined` because clearing the field gives an empty string. A plain
    // truthiness check would take that for a change to another field and leave the old password in
    // place.
    if (typed === undefined) setOpen((old) => ({ ...old, ...change }));
    else setPassword(typed);
    wizard.reset();
  }

  // The SSL mode is excluded because it is chosen from a list and has no text input.
  const input = (name: Exclude<keyof PgForm, 'sslMode'>) => ({
    ...VERBATIM,
    surface,
    value: form[name],
    editable: !locked,
    onChangeText: (text: string) => edit({ [name]: text }),
  });

  function toggle(key: string) {
    // Keys are stored instead of table objects, since a new probe brings new objects for the same
    // tables.
    setTicked(ticked.includes(key) ? ticked.filter((other) => other !== key) : [...ticked, key]);
  }

  return (
    <>
      {guided && (
        <View style={[box, block.padded]}>
          <AppText style={styles.intro}>{t('csrc.pg.allow')}</AppText>
          <AccessDetails
            access={access}
            surface={surface}
            rows={[
              { name: 'egress_ip', caption: t('csrc.pg.ip') },
              { name: 'pg_readonly_sql', caption: t('csrc.pg.sql') },
            ]}
          />
        </View>
      )}
      <WizardField
        {...input('host')}
        label={t('csrc.pg.host')}
        inputMode="url"
        placeholder="db.example.com"
      />
      <WizardField {...input('port')} label={t('csrc.pg.port')} inputMode="numeric" />
      {parsePort(form.port) === null && <GroupFooter>{t('csrc.pg.portInvalid')}</GroupFooter>}
      <WizardField {...input('database')} label={t('csrc.pg.database')} />
      <WizardField {...input('user')} label={t('csrc.pg.user')} />
      <WizardField {...input('password')} label={t('onb.cred.password')} secureTextEntry />
      <ChoiceField
        label={t('csrc.pg.ssl')}
        options={SSL_MODES.map((value) => ({ value, label: value }))}
        value={form.sslMode}
        disabled={locked}
        onChange={(sslMode) => edit({ sslMode })}
      />
      {['prefer', 'disable'].includes(form.sslMode) && (
        <GroupFooter>{t('csrc.pg.noSsl')}</GroupFooter>
      )}
      {found?.length === 0 && <StatusNote kind="bad" text={t('csrc.nothingFound')} />}
      {found && found.length > 0 && (
        <>
          <AppText style={block.lead}>{t('csrc.pg.pick')}</AppText>
          <View style={box}>
            {found.map((table) => (
              <Fragment key={tableKey(table)}>
                <TableRow
                  table={table}
                  on={ticked.includes(tableKey(table))}
                  locked={locked}
                  onPress={() => toggle(tableKey(table))}
                />
                {connection && !wizard.done && !table.too_big && table.columns.length > 0 && (
                  <TablePreview orgId={orgId} connection={connection} table={table} />
                )}
              </Fragment>
            ))}
          </View>
        </>
      )}
      {wizard.bindingIds && <NewSourceLoad orgId={orgId} bindingIds={wizard.bindingIds} />}
      <WizardFooter
        // After granting rights the user checks again without retyping anything.
        wizard={found?.length === 0 ? { ...wizard, found: null } : wizard}
        canProbe={connection !== null}
        canConnect={tables.length > 0}
        onProbe={() => connection && wizard.probe(() => customSources.pgProbe(orgId, connection))}
        onConnect={() =>
          connection && wizard.connect({ ...connection, config: { ...connection.config, tables } })
        }
        onFinish={onFinish}
      />
    </>
  );
}

type RowProps = { table: PgTable; on: boolean; locked: boolean; onPress: () => void };

/**
 * A table that is too big can't be pressed and shows as unticked even if its key is in the list,
 * which matches `tickedTables` leaving it out.
 */
function TableRow({ table, on, locked, onPress }: RowProps) {
  const t = useT();
  const { schema, name, approx_rows, too_big, large_table } = table;
  // PostgreSQL estimates -1 rows for a table that it hasn't analysed yet.
  const rows = approx_rows !== null && approx_rows >= 0 ? rowCount(approx_rows, t) : undefined;
  // Without a usable estimate there is no size to name. With `approx_rows` at -1, `rows` is
  // undefined, so a large table gets no caption but keeps its warning look. An estimate of 0 still
  // goes through `rowCount`.
  const size = large_table && rows ? t('csrc.pg.large', { rows }) : rows;
  return (
    <CheckRow
      on={on && !too_big}
      disabled={locked || too_big}
      title={`${schema}.${name}`}
      caption={too_big ? t('csrc.pg.tooBig') : size}
      warn={too_big || large_table}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ intro: { fontSize: 14.5, lineHeight: 20 } });
