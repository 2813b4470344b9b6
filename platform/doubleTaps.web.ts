/** The control that a press has hit, or else the element. */
const pressed = ({ target }: Event) => (target as Element).closest?.('button, a, label, [tabindex]') ?? target;

let first: EventTarget | null;

/** Of two quick taps the second is not meant for what the first has brought to that place. */
function judge(event: MouseEvent) {
  const isRepeated = event.detail > 1;
  if (!isRepeated) first = pressed(event);
  else if (pressed(event) !== first) {
    event.stopPropagation();
    // The second tap does not move the focus either.
    event.preventDefault();
  }
}

if (typeof document !== 'undefined') {
  for (const type of ['mousedown', 'click'] as const) document.addEventListener(type, judge, true);
}

export {};
