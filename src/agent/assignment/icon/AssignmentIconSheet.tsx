/*
 * Lets the user pick an icon and color for an assignment and saves both together. The sheet holds
 * the choice as a draft: IconSheetBody reports changes to it, and nothing is sent until the title
 * bar's action runs `save`. A stored result closes the sheet, while a failed one leaves it open
 * with the draft intact.
 */
import { useState } from 'react';
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { avatarIconNumber, iconValue } from '@/looks/catalogue/agentIcons';
import { ModalTitleBar } from '@/ui/sheet/ModalTitleBar';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { runAssignmentAction } from '../../actions/runAssignmentAction';
import { assignmentColor, assignmentIcon } from '../../kit/assignmentLook';
import { IconSheetBody, type IconChoice } from './IconSheetBody';

type Props = { orgId: string; assignment: Assignment; visible: boolean; onClose: () => void };

export default function AssignmentIconSheet(props: Props) {
  // A changed key makes React mount a new IconSheet, which drops an unsaved draft and reads the
  // assignment's look afresh.
  return <IconSheet key={useOpeningKey(props.visible)} {...props} />;
}

function IconSheet({ orgId, assignment, visible, onClose }: Props) {
  const t = useT();
  // The initializer runs once per mount, so an assignment that updates while the sheet is open
  // does not overwrite the draft.
  const [choice, setChoice] = useState<IconChoice>(() => ({
    icon: avatarIconNumber(assignmentIcon(assignment)),
    color: assignmentColor(assignment),
  }));
  const [arrived, setArrived] = useState(false);
  const [saving, runAlone] = useSingleFlight();
  const isMounted = useMountGuard();

  async function save() {
    // The draft holds a catalogue number, so iconValue converts it to the stored form. The request
    // and `isDone` share this object and therefore compare like with like.
    const look = { icon: iconValue(choice.icon), color: choice.color };
    const send = () => agent.assignments.update(orgId, assignment.id, look);
    const stored = await runAssignmentAction(orgId, assignment.id, send, {
      toast: t('agent.iconSaved'),
      isDone: ({ icon, color }) => icon === look.icon && color === look.color,
    });
    // The sheet may have been unmounted during the request; calling onClose then could close one
    // that was opened since.
    if (stored && isMounted()) onClose();
  }

  return (
    <Sheet
      card
      visible={visible}
      bodyPadded={false}
      contentPanning={false}
      onClose={onClose}
      onOpened={() => setArrived(true)}
      header={
        <ModalTitleBar
          title={t('agent.iconGroup')}
          cancelLabel={t('common.cancel')}
          onClose={onClose}
          action={{ label: t('common.done'), disabled: saving, onPress: () => void runAlone(save) }}
        />
      }
    >
      <IconSheetBody
        title={assignment.title}
        choice={choice}
        onChoice={setChoice}
        arrived={arrived}
      />
    </Sheet>
  );
}
