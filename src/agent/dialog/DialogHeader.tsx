import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { useOrgs } from '@/session/organisations';
import { usePoints } from '@/session/points';
import { AgentCircleButton } from '../kit/AgentCircleButton';
import { AgentHeader, HEADER_MORPH_MS } from '../kit/AgentHeader';
import { AGENT_ICONS } from '../kit/AgentIcon';
import { AssignmentAvatar } from '../kit/AssignmentAvatar';
import { ChatAvatar } from '../kit/dialogAvatars';
import { useDialogList } from '../stores/dialogList';
import type { DialogState } from './engine/dialogCore';
import { BusySubtitle, ThreadSubtitle } from './thread/subtitles';

const AVATAR = 44;

type Props = {
  orgId: string;
  dialogId?: string | null;
  state: DialogState;
  /** Set in a thread. */
  assignment: Assignment | null;
  onMorph: (morphing: boolean) => void;
  onBack: () => void;
};

export function DialogHeader({ orgId, dialogId, state, assignment, onMorph, onBack }: Props) {
  const t = useT();
  const org = useOrgs().find(({ id }) => id === orgId)?.name ?? '';
  const n = usePoints().length;
  const listed = useDialogList(orgId).dialogs?.find(({ id }) => id === dialogId);
  // The list entry lets the title show before the engine has loaded the dialog.
  const dialog = state.dialog ?? listed;
  // The first flag needs a loaded dialog, so a list entry alone doesn't count as plain. The two
  // flags can't both be true, as one needs an assignment and the other needs none.
  const morph = useThreadMorph(
    state.dialog !== null && !state.dialog.assignment_id && !assignment,
    assignment !== null,
  );
  useEffect(() => onMorph(morph.isRunning), [morph.isRunning, onMorph]);

  // Items count too, since a dialog that has just begun may have no last_message_at yet.
  const hasMessages = Boolean(dialog?.last_message_at) || state.items.length > 0;
  const restingSubtitle = hasMessages
    ? t('agent.dialogSubtitle')
    : t('agent.newDialogSubtitle', { org, n });
  // Built before the thread branch because that one needs it as well, as the heading to animate
  // from.
  const dialogHeading = {
    avatar: <ChatAvatar size={AVATAR} />,
    title: dialog?.title?.trim() || t('agent.newDialog'),
    subtitle: state.thinking ? <BusySubtitle text={t('agent.rowThinking')} /> : restingSubtitle,
  };
  const back = (
    <AgentCircleButton
      label={t('common.back')}
      path={AGENT_ICONS.back}
      onPress={() => {
        Keyboard.dismiss();
        onBack();
      }}
    />
  );
  if (!assignment) return <AgentHeader {...dialogHeading} left={back} morphKey={morph.key} />;

  const openConditions = () => {
    Keyboard.dismiss();
    openRoute('agent-assignment', { orgId, assignmentId: assignment.id });
  };
  return (
    <AgentHeader
      left={back}
      avatar={<AssignmentAvatar assignment={assignment} size={AVATAR} />}
      title={assignment.title}
      subtitle={<ThreadSubtitle assignment={assignment} />}
      right={
        <AgentCircleButton
          label={t('agent.asgConditionsA11y')}
          path={AGENT_ICONS.gear}
          onPress={openConditions}
        />
      }
      onTitlePress={openConditions}
      morphKey={morph.key}
      morphFrom={morph.isRunning ? dialogHeading : null}
    />
  );
}

/** Runs once when a plain dialog becomes the thread of the assignment that was launched in it. */
function useThreadMorph(isPlainDialog: boolean, isThread: boolean) {
  // Goes from wasPlain false, key 0 to wasPlain true on a plain dialog, then to wasPlain false,
  // key 1, running once it is a thread. A thread opened directly never sets wasPlain and so
  // doesn't animate.
  const [morph, setMorph] = useState({ wasPlain: false, key: 0, isRunning: false });
  // State is set during render, which React allows when a condition ends it: each update makes its
  // own check false.
  if (isPlainDialog && !morph.wasPlain) setMorph({ ...morph, wasPlain: true });
  if (isThread && morph.wasPlain)
    setMorph({ wasPlain: false, key: morph.key + 1, isRunning: true });
  // Ends the run after the header's animation time; the cleanup drops the timer on unmount.
  useEffect(() => {
    if (!morph.isRunning) return undefined;
    const timer = setTimeout(
      () => setMorph((held) => ({ ...held, isRunning: false })),
      HEADER_MORPH_MS,
    );
    return () => clearTimeout(timer);
  }, [morph.isRunning]);
  return morph;
}
