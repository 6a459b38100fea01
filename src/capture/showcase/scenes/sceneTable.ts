import AlertScene, { ALERT_DURATION } from './alert/AlertScene';
import ChatScene, { CHAT_DURATION } from './chat/ChatScene';
import DashboardScene, { DASHBOARD_DURATION } from './DashboardScene';
import BuildScene, { BUILD_DURATION } from './editor/BuildScene';
import ReportScene, { REPORT_DURATION } from './report/ReportScene';

/** Each scene is a pure function of `timeMs` whose last frame equals its first, so that a clip loops. */
const SCENES = [
  { name: 'chat', duration: CHAT_DURATION, Component: ChatScene },
  { name: 'report', duration: REPORT_DURATION, Component: ReportScene },
  { name: 'alert', duration: ALERT_DURATION, Component: AlertScene },
  { name: 'build', duration: BUILD_DURATION, Component: BuildScene },
  { name: 'dashboard', duration: DASHBOARD_DURATION, Component: DashboardScene },
];

export function findScene(name: string | null) {
  return SCENES.find((scene) => scene.name === name);
}
