import { postToHost } from './host';

/** Tells the client whether an opened widget is scrolled to its top, where a pull may close it. */

let wasAtTop = true;

window.addEventListener(
  'scroll',
  () => {
    const offset =
      window.scrollY || document.documentElement.scrollTop || document.body.scrollTop || 0;
    const atTop = offset <= 0.5;
    if (atTop === wasAtTop) return;
    wasAtTop = atTop;
    postToHost({ type: 'widget-scroll-top', atTop });
  },
  { passive: true },
);
