import { createStore } from '@/lib/state/store';
import { links } from '@/platform/system/links';
import { apkUrl, canInstallInApp, downloadApk, downloadedApk, installApk, originOf } from './apk';
import { UPDATE_IDLE, type UpdateState } from './updateView';

const FAILED: UpdateState = { mode: 'failed', progress: 0, uri: null };
const ready = (uri: string): UpdateState => ({ mode: 'ready', progress: 100, uri });
const downloading = (progress: number): UpdateState => ({ mode: 'dl', progress, uri: null });

/** Gets the new package onto the phone, for as long as the forced-update screen is up. */
export function createNativeUpdate(inApp = canInstallInApp()) {
  const state = createStore(UPDATE_IDLE);
  let download: ReturnType<typeof downloadApk> | null = null;
  let isInstalling = false;
  /** The address and build that the package on disk was fetched for. */
  let origin: string | null = null;

  function startDownload() {
    if (download) return;
    // Read for each attempt: the service may have corrected the address since the last one failed.
    const url = apkUrl();
    if (!url) return state.set(FAILED);
    origin = originOf(url);
    state.set(downloading(0));
    download = downloadApk(url, (fraction) => {
      if (download) state.setIfChanged(downloading(Math.floor(fraction * 100)));
    });
    void download.done
      .then(ready, () => FAILED)
      .then((outcome) => {
        download = null;
        state.set(outcome);
      });
  }

  function install(uri: string) {
    // A second launch would be refused, and look like a broken package.
    if (isInstalling) return;
    isInstalling = true;
    void installApk(uri)
      .catch(startDownload)
      .finally(() => (isInstalling = false));
  }

  /** The service may have withdrawn the package since it was downloaded. */
  function isStillOffered() {
    const url = apkUrl();
    return url !== null && originOf(url) === origin;
  }

  function openInBrowser() {
    const url = apkUrl();
    state.set(url ? UPDATE_IDLE : FAILED);
    if (url) void links.open(url);
  }

  return {
    inApp,
    state,

    /** Takes up an earlier download or begins a new one; returns the function that stops it. */
    start() {
      let isStopped = false;
      const url = apkUrl();
      if (!url) state.set(FAILED);
      else if (inApp) {
        origin = originOf(url);
        void downloadedApk(url).then((uri) => {
          // The button may have begun a download meanwhile.
          if (isStopped || state.get().mode !== 'idle') return;
          if (uri) state.set(ready(uri));
          else startDownload();
        });
      }
      return () => {
        isStopped = true;
        download?.cancel();
      };
    },

    /** The screen's one button. */
    act() {
      const { uri } = state.get();
      if (!inApp) openInBrowser();
      else if (uri && isStillOffered()) install(uri);
      else startDownload();
    },
  };
}
