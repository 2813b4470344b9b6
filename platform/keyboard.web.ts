import type * as phone from './keyboard';

/** The field in use. Browsers do not tell of the keyboard: it counts as shown while a field has the focus. */
const field = () => {
  const focused = globalThis.document?.activeElement;
  return focused instanceof HTMLElement && focused.matches(':read-write') ? focused : undefined;
};

const showListeners = new Set<(height: number) => void>();
const hideListeners = new Set<() => void>();
let shown = false;

function report() {
  const wasShown = shown;
  shown = !!field();
  // A phone's browser makes room for its keyboard a moment after the focus.
  if (shown) for (const listener of [...showListeners]) listener(innerHeight - (visualViewport?.height ?? innerHeight));
  else if (wasShown) for (const listener of [...hideListeners]) listener();
}

if (typeof document !== 'undefined') {
  document.addEventListener('focusin', () => shown || report());
  // The focus may be on its way to another field.
  document.addEventListener('focusout', () => setTimeout(() => field() || report()));
  visualViewport?.addEventListener('resize', () => shown && report());
}

const listen = <Listener>(listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};

export const keyboard: typeof phone.keyboard = {
  isOnScreen: !!globalThis.matchMedia?.('(pointer: coarse)').matches,
  isShown: () => !!field(),
  isInUse: () => !!field(),
  dismiss: async () => field()?.blur(),
  onShow: (listener) => listen(showListeners, listener),
  onHide: (listener) => listen(hideListeners, listener),
};
