import { useLocalized } from '@/i18n/useLocalized';
import { splash } from '@/platform/display/splash';
import { links } from '@/platform/system/links';
import { ErrorBoundary } from '@/ui/failure/ErrorBoundary';
import { apkUrl } from './apk';
import { PlainScreen } from './PlainScreen';
import { recheck } from './recheck';
import { UpdateScreen } from './UpdateScreen';
import { UPDATE_IDLE, updateView } from './updateView';

splash.keep();
void recheck();

/** The root of a build that the service no longer supports. Nothing of the main app runs beside it. */
export function UpdateRequiredApp() {
  return (
    <ErrorBoundary where="update_render" fallback={() => <Fallback />}>
      <UpdateScreen />
    </ErrorBoundary>
  );
}

/** Relies on as little as it can: the browser fetches the package. */
function Fallback() {
  const state = apkUrl() ? UPDATE_IDLE : ({ mode: 'failed', progress: 0 } as const);
  const view = useLocalized(updateView)(state, false);
  return <PlainScreen view={view} onPress={openApkUrl} />;
}

function openApkUrl() {
  const url = apkUrl();
  if (url) void links.open(url);
}
