export const isRecord = (value: unknown): value is Record<string, any> =>
  !!value && typeof value === 'object' && !Array.isArray(value);

/** Reads a record from JSON; one that was read already comes back as it is. Anything else gives undefined. */
export function recordIn<Content = Record<string, any>>(given: unknown): Content | undefined {
  try {
    const content = typeof given === 'string' ? JSON.parse(given) : given;
    return isRecord(content) ? (content as Content) : undefined;
  } catch {
    return undefined;
  }
}
