import { buildAppReleaseInfo } from '@/lib/releaseInfo';
import { appBuild } from './appBuild';
import { updates } from './updates';

/** The running build, fixed when the client's code loads. */
export const APP_RELEASE = buildAppReleaseInfo({
  ...appBuild,
  ...updates,
  updatesEnabled: updates.enabled,
});
