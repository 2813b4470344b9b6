import type * as phone from './backButton';
import { standIn } from './standIns';

/**
 * Two presses count as one of the phone's back button: the Escape key, and the browser's own back button, which becomes
 * an Escape press here. So whatever closes on Escape, as dialogs do, closes on both.
 */
let listeners: (() => boolean)[] = [];

/** Marks a spare entry in the browser's history, ahead of the page: the browser's back button takes it away, and not the page. */
const SPARE = 'back-button';

/** Whether Escape was pressed while no dialog was open. Dialogs close when the key comes up, so one may be gone by then. */
let isOurs = false;
let nobodyTookIt = false;

function onKeyDown({ key, isComposing }: KeyboardEvent) {
  if (key === 'Escape') isOurs = !isComposing && !document.querySelector('dialog[open]');
}

function onKeyUp({ key }: KeyboardEvent) {
  if (key !== 'Escape' || !isOurs) return;
  // As on a phone, the first press only puts the keyboard away.
  const focused = document.activeElement;
  if (focused instanceof HTMLElement && focused.matches(':read-write')) focused.blur();
  else nobodyTookIt = !listeners.some((listener) => listener());
}

function onHistoryMove({ state }: PopStateEvent) {
  if (state === SPARE) return;
  nobodyTookIt = false;
  for (const type of ['keydown', 'keyup']) {
    (document.activeElement ?? document).dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true }));
  }
  if (nobodyTookIt) history.back();
  else history.forward();
}

/** Browsers skip entries that a page adds before anybody has touched it. */
function onTouch() {
  if (history.state !== SPARE) history.pushState(SPARE, '');
}

function start() {
  addEventListener('keydown', onKeyDown, true);
  addEventListener('keyup', onKeyUp);
  addEventListener('popstate', onHistoryMove);
  addEventListener('click', onTouch, true);
}

export const onBackButton: typeof phone.onBackButton = (listener) => {
  if (!listeners.length && typeof document !== 'undefined') start();
  listeners = [listener, ...listeners];
  return { remove: () => void (listeners = listeners.filter((other) => other !== listener)) };
};

/** A page may not close its window, but it can leave it empty. */
export const exitApp: typeof phone.exitApp = () =>
  void standIn('backButton.exitApp', [], () => location.replace('about:blank'));
