/*
 * Starts the client and returns its root; the preload import stays first so that it is evaluated
 * before `App`.
 */
import '../launch/preloadFirstScreen';
import { App } from '../App';
import { startApp } from '../launch/startApp';

export function startMainRoot() {
  startApp();
  return App;
}
