/*
 * Hosts the notification sheet and the automation wizard, both loaded lazily. What is open is held
 * by the caller's hooks and not here, so different screens can use the same pair;
 * useScheduleWizard turns the requests and automations into the wizard's props.
 */
import { openRoute } from '@/lib/navigation';
import { lazySheet } from '@/ui/lazy/lazySheet';
import type { useOpenNotification } from './feed/useOpenNotification';
import type { Automations } from './list/useAutomations';
import { useScheduleWizard } from './list/useScheduleWizard';
import type { WizardRequests } from './list/useWizardRequests';
import { ReportSettingsProvider } from './ReportSettingsProvider';

/**
 * Exported, like the wizard below, so that a screen can call preload before the sheet is wanted.
 */
export const NotificationDetail = lazySheet(() => import('@/reports/NotificationDetail'));
export const AutomationWizard = lazySheet(() => import('./list/PulseAutomationWizard'));

type Props = {
  notification: ReturnType<typeof useOpenNotification>;
  requests: WizardRequests;
  automations: Automations;
};

/** A notification and a report's schedule, each in a sheet over the screen. */
export function PulseSheets({ notification, requests, automations }: Props) {
  const wizard = useScheduleWizard(requests, automations);
  // The item alone decides whether the notification is wanted, and onMissing and onClose both end
  // in the same close.
  return (
    <ReportSettingsProvider>
      <NotificationDetail
        wanted={notification.item !== null}
        onMissing={notification.close}
        item={notification.item}
        onClose={notification.close}
        onOpenPoint={(orgId, pointId) => openRoute('org-point', { orgId, pointId })}
      />
      <AutomationWizard {...wizard} />
    </ReportSettingsProvider>
  );
}
