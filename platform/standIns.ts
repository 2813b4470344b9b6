/**
 * Services that need a maker's SDK (pay, share, map, NFC …) are small stand-ins here. Each logs its calls,
 * and a test presets its next answers, so that a payment can fail or a permission be refused on demand.
 */
interface Call {
  name: string;
  arguments: any[];
}

const presets = new Map<string, any[]>();

export const standIns = {
  calls: [] as Call[],

  /** The next calls of `name` ('wechat.pay') get these answers in turn; an Error is thrown. */
  preset(name: string, ...answers: any[]) {
    presets.set(name, [...(presets.get(name) ?? []), ...answers]);
  },

  reset() {
    presets.clear();
    standIns.calls.length = 0;
  },
};

/** Runs one call of a stand-in: the preset answer when there is one, else what `usual` does. */
export async function standIn<Answer>(name: string, args: any[], usual: () => Answer | Promise<Answer>): Promise<Answer> {
  standIns.calls.push({ name, arguments: args });
  const preset = presets.get(name);
  if (!preset?.length) return usual();
  const answer = preset.shift();
  if (answer instanceof Error) throw answer;
  return answer;
}
