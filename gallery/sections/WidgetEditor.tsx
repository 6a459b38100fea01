import { widgets } from '../../src/api/dashboards/widgets';
import { getDashboards, refreshDashboards } from '../../src/dashboards/dashboards';
import WidgetEditorScreen from '../../src/editor/WidgetEditorScreen';
import { useLoad } from '../../src/lib/async/useLoad';
import { getReferenceDay } from '../../src/lib/calendar/referenceDay';
import { setCurrentOrgById } from '../../src/session/currentOrg';
import { ConfirmHost } from '../../src/ui/feedback/ConfirmHost';
import { ToastHost } from '../../src/ui/feedback/ToastHost';
import { AppText } from '../../src/ui/text/AppText';
import { periodQuery } from '../../src/widgets/periods/dashboardQuery';
import { firstChoice } from '../../src/widgets/periods/periodChoice';
import { signInFromAddress } from '../localSession';

const PLACE = { orgId: 'mindal', dashboardId: 'network' };
const NAVIGATION = { goBack() {}, replace() {} };

/** The widget editor against the local service, as no screen opens it; add `&access=…&refresh=…` to the address. */
export default function WidgetEditorSection() {
  const { data, status } = useLoad('widget', async () => {
    await signInFromAddress();
    await setCurrentOrgById(PLACE.orgId);
    await refreshDashboards();
    const reply = await widgets.run(PLACE.orgId, PLACE.dashboardId, { period: 'day' });
    const dashboard = getDashboards().find(({ id }) => id === PLACE.dashboardId)?.name;
    return {
      widgetId: reply.widgets[0]?.id ?? '',
      query: { ...periodQuery(firstChoice(getReferenceDay())), dashboard, org: '' },
    };
  });
  if (!data) return <AppText>{status}</AppText>;
  return (
    <>
      <WidgetEditorScreen params={data} navigation={NAVIGATION} />
      <ConfirmHost />
      <ToastHost />
    </>
  );
}
