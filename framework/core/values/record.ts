export const isRecord = (value: unknown): value is Record<string, any> =>
  !!value && typeof value === 'object' && !Array.isArray(value);

/** What a text in JSON holds, or what was read already. Whatever is no record is nothing. */
export function recordIn<Content = Record<string, any>>(given: unknown): Content | undefined {
  try {
    const content = typeof given === 'string' ? JSON.parse(given) : given;
    return isRecord(content) ? (content as Content) : undefined;
  } catch {
    return undefined;
  }
}
