import {
  CM_PIN_POS,
  CM_PIN_TAP,
  PIN_LABEL_MAX,
  PIN_RING,
  PIN_SIZE,
  type PagePin,
} from '../../lib/pages/commentProtocol';
import { postToHost } from '../page/host';

// The client's own colours, not the page's variables, which a widget may change.
const BRAND = '#2E45F0';
const HALO = 'rgba(46,69,240,.45)';
const OK = '#0E9F74';
const INK = '#12172B';

const LABEL_SHIFT = 38;
const RING = `0 0 0 ${PIN_RING}px #fff`;
const SHADOW = '0 4px 12px rgba(18,23,43,.3)';

const CSS = `
[data-pelmora-cm-layer]{position:absolute;left:0;top:0;width:100%;height:0;z-index:2147483000;pointer-events:none;
  -webkit-user-select:none;user-select:none;font-family:"Golos Text",Golos,system-ui,sans-serif}
[data-pelmora-cm-pin]{position:absolute;width:${PIN_SIZE}px;height:${PIN_SIZE}px;margin-top:-${PIN_SIZE}px;
  border-radius:15px 15px 15px 4px;display:grid;place-items:center;pointer-events:auto;cursor:pointer;
  background:${BRAND};color:#fff;font-size:13px;font-weight:700;box-shadow:${RING},${SHADOW};
  transform-origin:0 100%;transition:transform .2s,background .3s;animation:pelmora-cm-in .34s cubic-bezier(.34,1.56,.64,1)}
[data-pelmora-cm-pin][data-open]{transform:scale(1.2);box-shadow:${RING},0 0 0 ${PIN_RING + 3}px ${HALO},${SHADOW}}
[data-pelmora-cm-pin][data-state=work]{background:#fff}
[data-pelmora-cm-pin][data-state=work]::after{content:"";box-sizing:border-box;width:15px;height:15px;border-radius:50%;
  border:2px solid ${BRAND};border-top-color:transparent;animation:pelmora-cm-spin .8s linear infinite}
[data-pelmora-cm-pin][data-state=done]{background:${OK}}
[data-pelmora-cm-pin][data-state=done]::after{content:"";box-sizing:border-box;width:13px;height:7px;border:solid #fff;
  border-width:0 0 2px 2px;transform:translateY(-1px) rotate(-45deg)}
[data-pelmora-cm-label]{position:absolute;box-sizing:border-box;max-width:${PIN_LABEL_MAX}px;margin-top:-27px;padding:0 10px;
  border-radius:12px;background:#fff;color:${INK};font-size:12.5px;line-height:24px;white-space:nowrap;
  overflow:hidden;text-overflow:ellipsis;box-shadow:0 2px 8px rgba(18,23,43,.18)}
@keyframes pelmora-cm-spin{to{transform:rotate(1turn)}}
@keyframes pelmora-cm-in{from{transform:scale(.3);opacity:0}}`;

const layer = document.createElement('div');
layer.setAttribute('data-pelmora-cm-layer', '');
layer.appendChild(document.createElement('style')).textContent = CSS;

/** Kept across redraws, so that a pin plays its entrance once. */
const drawn = new Map<string, HTMLElement>();
let openKey: string | null = null;

function createPin(key: string): HTMLElement {
  const element = layer.appendChild(document.createElement('div'));
  element.setAttribute('data-pelmora-cm-pin', key);
  element.addEventListener('click', (event) => {
    event.preventDefault();
    event.stopPropagation();
    postToHost({ type: CM_PIN_TAP, key });
  });
  drawn.set(key, element);
  return element;
}

function drawPin({ key, number, fx, py, state, label }: PagePin) {
  const width = window.innerWidth || 1;
  const left = Math.max(2, Math.min(fx * width, width - PIN_SIZE - 4));
  const pin = drawn.get(key) ?? createPin(key);
  Object.assign(pin.style, { left: `${left}px`, top: `${py}px` });
  pin.dataset.state = state;
  pin.toggleAttribute('data-open', key === openKey);
  pin.textContent = state === 'work' || state === 'done' ? '' : String(number);
  if (!label || key === openKey) return;

  const text = layer.appendChild(document.createElement('div'));
  text.setAttribute('data-pelmora-cm-label', '');
  text.textContent = label;
  text.style.top = `${py}px`;
  if (left + LABEL_SHIFT + PIN_LABEL_MAX > width) text.style.right = `${width - left + 8}px`;
  else text.style.left = `${left + LABEL_SHIFT}px`;
}

/** Draws exactly these pins, outside the body so that its zoom doesn't move them. */
export function drawPins(pins: PagePin[], open: string | null) {
  if (!layer.isConnected) document.documentElement.append(layer);
  openKey = open;
  for (const label of layer.querySelectorAll('[data-pelmora-cm-label]')) label.remove();
  pins.forEach(drawPin);
  for (const [key, element] of drawn) {
    if (pins.some((pin) => pin.key === key)) continue;
    element.remove();
    drawn.delete(key);
  }
  reportOpenPin();
}

function reportOpenPin() {
  const style = openKey === null ? undefined : drawn.get(openKey)?.style;
  if (!style) return;
  postToHost({
    type: CM_PIN_POS,
    key: openKey,
    vx: Number.parseFloat(style.left),
    vy: Number.parseFloat(style.top) - window.scrollY,
  });
}

let reportQueued = false;

export function followScroll() {
  if (openKey === null || reportQueued) return;
  reportQueued = true;
  requestAnimationFrame(() => {
    reportQueued = false;
    reportOpenPin();
  });
}
