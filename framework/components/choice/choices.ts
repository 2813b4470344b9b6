interface ChoosingRule<Value> {
  multiSelect?: boolean;
  /** The value for "all": it excludes the others, and they exclude it. */
  all?: Value;
}

/** The choice after a tap on a value, in the order of choosing. A second tap takes the value back. */
export function choose<Value>(chosen: readonly Value[], value: Value, { multiSelect, all }: ChoosingRule<Value> = {}): Value[] {
  if (chosen.includes(value)) return multiSelect ? chosen.filter((other) => other !== value) : [];
  if (!multiSelect || value === all) return [value];
  return [...chosen.filter((other) => other !== all), value];
}

/** The values in a field: one, or with `multiSelect` as many as have commas between them. */
export const chosenIn = (value: unknown, multiSelect = false) => {
  const text = String(value ?? '');
  return multiSelect ? text.split(',').filter(Boolean) : [text];
};
