import { useEffect } from 'react';
import { useOpenNotification } from './feed/useOpenNotification';
import { useAutomations } from './list/useAutomations';
import { useWizardRequests } from './list/useWizardRequests';
import { PulseSheets } from './PulseSheets';
import { refreshPointsAndMembers } from './schedules/scheduleData';

/** Opens what a push or a link asks for over another tab, for those who have no pulse tab. */
export default function RequestedReports() {
  const requests = useWizardRequests();
  const notification = useOpenNotification(requests.giveWay);
  const automations = useAutomations();

  useEffect(() => {
    if (requests.visible) refreshPointsAndMembers().catch(() => {});
  }, [requests.visible]);

  return <PulseSheets notification={notification} requests={requests} automations={automations} />;
}
