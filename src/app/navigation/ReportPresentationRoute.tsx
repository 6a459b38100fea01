import type { ScreenProps } from '@/lib/routes';
import { ReportSettingsProvider } from '@/pulse/ReportSettingsProvider';
import ReportPresentationScreen, {
  ReportPresentationZoomLayout,
  type ReportPresentationParams,
} from '@/reports/ReportPresentationScreen';

export default function ReportPresentationRoute(props: ScreenProps<'report-presentation'>) {
  // The route types live below the feed's, so they can't name the item's type.
  const params = props.params as ReportPresentationParams;
  return (
    <ReportPresentationZoomLayout params={params}>
      <ReportSettingsProvider>
        <ReportPresentationScreen params={params} navigation={props.navigation} />
      </ReportSettingsProvider>
    </ReportPresentationZoomLayout>
  );
}
