/*
 * Confirms a launch from the notice in an answer, and adds what the stored record knows about the
 * assignment now. Title, icon, colour and first run come from the notice, so they can be drawn
 * before any record is loaded. The record, or a failed lookup, decides the last element: a deleted
 * label, a hint that this is the assignment's own thread, or a pill that opens it. While the
 * lookup runs without a record, that pill is busy and can't be pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EnabledNotice } from '@/api/agent/answer';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import { errorCodeOf } from '@/lib/errorCode';
import { AgentAvatar } from '@/looks/avatars/AgentAvatar';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AgentIcon, AGENT_ICONS } from '../../kit/AgentIcon';
import { assignmentColor, assignmentIcon } from '../../kit/assignmentLook';
import { isMissingAssignment, loadAssignment, useAssignment } from '../../stores/assignments';
import { assignmentStyles as shared } from '../assignmentStyles';
import { CardPill } from './CardPill';

type Props = {
  notice: EnabledNotice;
  orgId: string;
  /** The open dialog. */
  dialogId: string | null;
  /**
   * The dialog is null when the press comes without a stored record, for example after a failed
   * lookup, so the receiver must be able to work from the assignment id.
   */
  onOpenThread: (dialogId: string | null, assignmentId: string) => void;
};

/** The answer which says that an assignment has just been launched. */
export function AssignmentEnabled({ notice, orgId, dialogId, onOpenThread }: Props) {
  const t = useT();
  const { assignment_id: id, kind, icon, color, title } = notice;
  const assignment = useAssignment(id);
  // Read once, on the first render, so the load key below doesn't change if the store marks the
  // assignment as missing later on.
  const [wasMissing] = useState(() => isMissingAssignment(id));
  // The key is null when the record is stored or was already known to be missing, since there is
  // then nothing to ask for. Otherwise it joins both ids, as in 'org:a', so another organisation
  // or assignment means another load.
  const lookup = useLoad(assignment || wasMissing ? null : `${orgId}:${id}`, () =>
    loadAssignment(orgId, id),
  );
  // Only the not-found code counts as gone. After any other failure the open pill stays, because
  // the assignment may well exist.
  const isGone = wasMissing || errorCodeOf(lookup.error) === 'AGENT_ASSIGNMENT_NOT_FOUND';
  // A stored record outranks the lookup: its own status decides, and isGone is used only when
  // there is no record.
  const isDeleted = assignment ? assignment.status === 'deleted' : isGone;
  // Without the null check, a record that has no thread would match a screen that has no open
  // dialog.
  const isHere = dialogId !== null && assignment?.dialog_id === dialogId;
  const firstRun = useLocalized(firstRunLine)(notice);

  return (
    <Private testID="agent-enabled" style={shared.answerCard}>
      <View style={shared.row}>
        <AgentAvatar
          size={44}
          icon={assignmentIcon({ icon, wake: { kind, text: '' } })}
          color={assignmentColor({ id, color })}
        />
        <View style={shared.grow}>
          <AppText style={styles.launched}>{t('agent.asgLaunched')}</AppText>
          <AppText numberOfLines={3} style={shared.title}>
            {title}
          </AppText>
        </View>
      </View>
      {firstRun && <AppText style={shared.body}>{firstRun}</AppText>}
      {isDeleted && (
        <CardPill testID="agent-enabled-gone" kind="muted" label={t('agent.asgDeleted')} />
      )}
      {!isDeleted && isHere && (
        <View testID="agent-enabled-here" style={styles.here}>
          <AgentIcon path={AGENT_ICONS.chat} size={17} color={colors.brand} />
          <AppText style={[shared.muted, shared.grow]}>{t('agent.enabledHere')}</AppText>
        </View>
      )}
      {!isDeleted && !isHere && (
        <CardPill
          testID="agent-enabled-open"
          label={t('agent.asgOpen')}
          busy={!assignment && lookup.status === 'loading'}
          onPress={() => onOpenThread(assignment?.dialog_id ?? null, id)}
        />
      )}
    </Private>
  );
}

/**
 * Gives null when the notice has no time for the first run, and the card then leaves the line out.
 * Event assignments are handled first because their line speaks of a first check and needs no
 * time.
 */
function firstRunLine({ kind, time, days, date }: EnabledNotice): string | null {
  if (kind === 'event') return translate('agent.enabledFirstCheck');
  if (!time) return null;
  // The day count serves as an index: 0 gives today, 1 gives tomorrow, and 2 finds nothing in the
  // pair and falls back to the wording with a date.
  const day =
    (['agent.enabledToday', 'agent.enabledTomorrow'] as const)[days] ?? 'agent.enabledOnDate';
  // The day phrase is translated first and then placed into the sentence as its "when", so both
  // texts must fit together in every language.
  return translate('agent.enabledFirstRun', { when: translate(day, { date, time }) });
}

const styles = StyleSheet.create({
  launched: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 17, color: colors.ok },
  here: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
