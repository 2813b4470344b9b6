/** What can be pressed there. */
const pressed = ({ target }: Event) => (target as Element).closest?.('button, a, label, [tabindex]') ?? target;

let first: EventTarget | null;

/** Of two quick taps the second is not meant for what the first has brought to that place. */
function onClick(event: MouseEvent) {
  const isRepeated = event.detail > 1;
  if (!isRepeated) first = pressed(event);
  else if (pressed(event) !== first) event.stopPropagation();
}

if (typeof document !== 'undefined') document.addEventListener('click', onClick, true);

export {};
