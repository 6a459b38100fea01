/*
 * Signs in, selects an organisation, and opens the widget editor on the first widget of a fixed
 * dashboard. Until those parameters are ready, the load status is shown in its place.
 */
import { widgets } from '@/api/dashboards/widgets';
import { getDashboards, refreshDashboards } from '@/dashboards/dashboards';
import WidgetEditorScreen from '@/editor/WidgetEditorScreen';
import { useLoad } from '@/lib/async/useLoad';
import { getReferenceDay } from '@/lib/calendar/referenceDay';
import { setCurrentOrgById } from '@/session/currentOrg';
import { ConfirmHost } from '@/ui/feedback/ConfirmHost';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { AppText } from '@/ui/text/AppText';
import { periodQuery } from '@/widgets/periods/dashboardQuery';
import { firstChoice } from '@/widgets/periods/periodChoice';
import { signInFromAddress } from '../localSession';

const PLACE = { orgId: 'mindal', dashboardId: 'network' };
/**
 * The screen is rendered outside a navigator, so it gets stubs for `goBack` and `replace`; leaving
 * the editor goes nowhere.
 */
const NAVIGATION = { goBack() {}, replace() {} };

/** The widget editor against the local service, as no screen opens it; add `&access=…&refresh=…` to the address. */
export default function WidgetEditorSection() {
  // The steps run strictly in turn: the session comes first, then the organisation, and the
  // dashboards are refreshed before `getDashboards` is read for the name.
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
  // Also keeps the editor from mounting without `params`.
  if (!data) return <AppText>{status}</AppText>;
  return (
    <>
      <WidgetEditorScreen params={data} navigation={NAVIGATION} />
      <ConfirmHost />
      <ToastHost />
    </>
  );
}
