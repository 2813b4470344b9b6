/** What the field holds after a tap on a choice: its text, or with `multiSelect` all of them in the order of choosing. */
export function toggleChoice(value: unknown, choice: string, multiSelect = false) {
  const chosen = chosenIn(value, multiSelect);
  if (chosen.includes(choice)) return chosen.filter((other) => other !== choice).join(',') || null;
  return [...(multiSelect ? chosen : []), choice].join(',');
}

export const chosenIn = (value: unknown, multiSelect = false) => {
  const text = String(value ?? '');
  return multiSelect ? text.split(',').filter(Boolean) : [text];
};
