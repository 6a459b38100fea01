import { loadDashboardScreen } from './loadDashboardScreen';
import { openAhead } from '../../widgets/live/openAhead';

/** Has the first screen and what it shows under way while the client is still finding out who is signed in. */
export function fetchHomeAhead() {
  void openAhead();
  loadDashboardScreen().catch(() => {}); // the home screen asks again and deals with it
}
