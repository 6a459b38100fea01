import { CM_PICKED } from '../../lib/pages/commentProtocol';
import { postToHost } from '../page/host';
import { describePoint } from './describePoint';

const overlay = document.createElement('div');
overlay.setAttribute('data-pelmora-cm-catch', '');
overlay.style.cssText =
  'position:fixed;inset:0;z-index:2147482999;cursor:crosshair;-webkit-tap-highlight-color:transparent';
overlay.addEventListener('click', (event) => {
  event.preventDefault();
  event.stopPropagation();
  // Out of the way for a moment, or it would be the element found at the point.
  overlay.style.display = 'none';
  const point = describePoint(event.clientX, event.clientY);
  overlay.style.display = '';
  postToHost({ type: CM_PICKED, ...point });
});

/** While picking, taps go to the client instead of the widget; scrolling works as usual. */
export function setPicking(on: boolean) {
  if (!on) overlay.remove();
  else if (!overlay.isConnected) document.documentElement.append(overlay);
}
