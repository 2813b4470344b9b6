import { getDefaultConfig } from 'expo/metro-config';

type Resolve = (context: { resolveRequest: Resolve }, name: string, platform: string | null) => unknown;

const { transformer, resolver, ...config } = getDefaultConfig(import.meta.dirname);

/** A module runs when something in it is first used: the start is spared what the first screen does not need. */
const transform = { experimentalImportSupport: true, inlineRequires: true };

/** The browser's animations bring the toolkit's lists along. Nobody animates those, and they are a twentieth of the start. */
const resolveRequest: Resolve = (context, name, platform) =>
  platform === 'web' && /\/Animated(Flat|Section)List$/.test(name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

export default {
  ...config,
  resolver: { ...(resolver as object), resolveRequest },
  transformer: { ...(transformer as object), getTransformOptions: async () => ({ transform }) },
};
