/*
 * Collects the credentials and per-point settings that a system asks for, and sends them through
 * useConnect. What is typed is split in two: open values go to the kept input, secure ones to
 * local state, and both are merged into one draft on each render. From that draft come the points
 * that can be connected, the state of the button and the request. The status from useConnect then
 * locks the fields, swaps the button's label and reveals the outcome note.
 */
import { Fragment, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useUnloadGuard } from '@/platform/system/unloadGuard';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { FormBody } from '@/ui/forms/FormBody';
import { StatusNote } from '@/ui/forms/StatusNote';
import { GroupFooter, GroupLabel } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { Revealed } from '@/ui/screen/revealed';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { SysLogo } from '../catalogue/SysLogo';
import type { SystemEntry } from '../catalogue/systemEntry';
import { systemGivesText, useSysName } from '../catalogue/systemTexts';
import {
  connectablePointIds,
  connectRequest,
  credentialsComplete,
  EMPTY_DRAFT,
  withCredential,
  withPointValue,
  type ConnectPoint,
} from './connectDraft';
import { CredRow, DatasetList, PointFieldRow } from './connectRows';
import { useConnect, type ConnectOptions, type ConnectStatus } from './useConnect';

/**
 * Disabled points may be passed in: the form draws no inputs for them and leaves them out of the
 * request.
 */
export type ConnectFormProps = ConnectOptions & {
  points: ConnectPoint[];
  /** Asks only for new credentials. */
  reauth?: boolean;
};

export function ConnectForm({
  points,
  reauth = false,
  connectedFrom,
  ...options
}: ConnectFormProps) {
  const t = useT();
  const { sys } = options;
  // The key names the system and its points, for example "connect/iiko/p1,p2", so another choice
  // of points has another draft. useConnect calls settle with true after a success and false after
  // a failure.
  const [open, setOpen, settle] = useKeptInput(
    `connect/${sys.id}/${points.map(({ id }) => id).join()}`,
    EMPTY_DRAFT,
  );
  // Secrets live in this component's state and nowhere else.
  const [secrets, setSecrets] = useState(EMPTY_DRAFT);
  // Secrets are spread last and would win over an open value with the same key. The merged draft
  // is derived anew on each render and must not be handed to setOpen, which would put the secrets
  // into the kept input.
  const draft = {
    ...open,
    credentials: new Map([...open.credentials, ...secrets.credentials]),
  };
  // With reauth the earlier connection is hidden from the hook. Otherwise the status could start
  // as "ok", which removes the button and locks the fields.
  const { status, connect } = useConnect({
    ...options,
    connectedFrom: reauth ? null : connectedFrom,
    onSettled: settle,
  });

  const enabled = points.filter(({ disabled }) => !disabled);
  // An empty list has two effects with reauth: every enabled point counts as filled, and the
  // request carries no point_config.
  const fields = reauth ? [] : (sys.pointFields ?? []);
  // One complete point is enough to connect. With two enabled points and a required field filled
  // for the first only, this holds one id and the second point is left out.
  const pointIds = connectablePointIds(points, fields, draft);
  // Only secrets count, as they are lost with this component. A secret that was typed and then
  // cleared is an empty string, so it does not hold the page back.
  useUnloadGuard(status.kind !== 'ok' && [...secrets.credentials.values()].some(Boolean));
  const hasCreds = sys.creds.length > 0;
  const busy = status.kind === 'busy';
  // After an error the fields open again for another try; after a success they stay locked.
  const editable = !busy && status.kind !== 'ok';

  // Becomes false after a success, which leaves the footer empty and rules out a second submit. A
  // system without credentials passes credentialsComplete, since there is nothing to check.
  const button = status.kind !== 'ok' && (
    <Button
      label={t(
        busy ? 'onb.connect.probingShort' : reauth ? 'mng.conn.reauthBtn' : 'onb.connect.connect',
      )}
      haptic={false}
      disabled={busy || pointIds.length === 0 || !credentialsComplete(sys.creds, draft)}
      onPress={() => {
        // The keyboard would cover the note that tells the outcome.
        Keyboard.dismiss();
        // The ids go in twice on purpose: the request holds them converted for the service, while
        // the second argument keeps the app's own ids for onConnected.
        connect(connectRequest(sys.id, pointIds, fields, draft), pointIds);
      }}
    />
  );

  // The access section also appears when there is nothing at all to fill in, to say that no keys
  // are needed. It is skipped for a system that has only point fields. Keying Revealed by the
  // status kind mounts it anew at each change, say from busy to error.
  return (
    <FormBody footer={button}>
      <Head sys={sys} compact={reauth} />
      {enabled.length === 0 && sys.geo && <GroupFooter>{t('onb.connect.geoHint')}</GroupFooter>}
      {(hasCreds || fields.length === 0) && (
        <>
          <GroupLabel>{t('mng.src.accessSection')}</GroupLabel>
          <Private>
            <RowGroup>
              {!hasCreds && <AppText style={styles.noKeys}>{t('mng.conn.noKeys')}</AppText>}
              {sys.creds.map((cred) => (
                <CredRow
                  key={cred.key}
                  cred={cred}
                  editable={editable}
                  value={draft.credentials.get(cred.key) ?? ''}
                  onChangeText={(text) =>
                    (cred.secure ? setSecrets : setOpen)((old) =>
                      withCredential(old, cred.key, text),
                    )
                  }
                />
              ))}
            </RowGroup>
          </Private>
        </>
      )}
      {hasCreds && <GroupFooter>{t('mng.conn.encryptedNote')}</GroupFooter>}
      {fields.map((field) => (
        <Fragment key={field.key}>
          <GroupLabel>{field.label || field.key}</GroupLabel>
          <Private>
            <RowGroup>
              {enabled.map(({ id, name }) => (
                <PointFieldRow
                  key={id}
                  field={field}
                  pointId={id}
                  pointName={name}
                  editable={editable}
                  value={draft.byPoint.get(id)?.get(field.key) ?? ''}
                  onChangeText={(text) =>
                    setOpen((old) => withPointValue(old, id, field.key, text))
                  }
                />
              ))}
            </RowGroup>
          </Private>
          {field.note && <GroupFooter>{field.note}</GroupFooter>}
        </Fragment>
      ))}
      {fields.length > 0 && enabled.length > 1 && (
        <GroupFooter>{t('mng.conn.pointsLinkSkip')}</GroupFooter>
      )}
      {status.kind !== 'idle' && (
        <Revealed key={status.kind}>
          <Outcome status={status} reauth={reauth} />
        </Revealed>
      )}
      {!reauth && sys.datasets && <DatasetList datasets={sys.datasets} />}
    </FormBody>
  );
}

/**
 * The compact form, used for reauth, has a smaller logo and name and drops the description.
 */
function Head({ sys, compact }: { sys: SystemEntry; compact: boolean }) {
  const t = useT();
  const sysName = useSysName();
  return (
    <View style={styles.head}>
      <SysLogo sys={sys} size={compact ? 44 : 56} />
      <View style={styles.headTexts}>
        <AppText
          numberOfLines={1}
          style={{ fontFamily: fonts.bodyBold, fontSize: compact ? 18 : 22 }}
        >
          {sysName(sys)}
        </AppText>
        {!compact && (
          <AppText numberOfLines={3} style={styles.gives}>
            {systemGivesText(sys, t)}
          </AppText>
        )}
      </View>
    </View>
  );
}

function Outcome({
  status,
  reauth,
}: {
  /**
   * Idle is excluded because the form draws no note before the first attempt.
   */
  status: Exclude<ConnectStatus, { kind: 'idle' }>;
  reauth: boolean;
}) {
  const t = useT();

  if (status.kind === 'busy') return <StatusNote kind="busy" text={t('onb.connect.probing')} />;
  if (status.kind === 'error') return <StatusNote kind="bad" text={status.message} />;
  // An empty year is falsy and selects the text without a year, while "2021" would be put into the
  // other one. With reauth neither is shown.
  const connected = status.from
    ? t('onb.connect.ok', { year: status.from })
    : t('onb.connect.connected');
  return <StatusNote kind="ok" text={reauth ? t('mng.src.reauthOk') : connected} />;
}

/**
 * The flex on headTexts gives the name the width left beside the logo, so a long one is cut
 * instead of overflowing.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  headTexts: { flex: 1, gap: 2 },
  gives: { fontSize: 14, lineHeight: 19, color: colors.textSecondary },
  noKeys: { padding: 16, lineHeight: 21, color: colors.textSecondary },
});
