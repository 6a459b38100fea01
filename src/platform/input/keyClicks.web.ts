import type { InstallKeyClicks } from './keyClicks.types';

/** By key, the elements that neither the browser nor react-native-web presses with it. */
const PRESSED_BY: Partial<Record<string, string>> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]:not([href])',
};

export const installKeyClicks: InstallKeyClicks = () => {
  // Captured, since react-native-web stops the event.
  window.addEventListener('keydown', onKeyDown, true);
};

function onKeyDown(event: KeyboardEvent) {
  const { target, key } = event;
  const pressed = PRESSED_BY[key];
  if (!pressed || event.altKey || event.ctrlKey || event.metaKey) return;
  // An input, such as a switch, is pressed by the browser.
  if (!(target instanceof HTMLElement) || !target.matches(pressed) || target.matches('input'))
    return;
  event.preventDefault();
  if (!event.repeat) target.click();
}
