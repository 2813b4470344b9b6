import { getDefaultConfig } from 'expo/metro-config';

const { transformer, ...config } = getDefaultConfig(import.meta.dirname);

/** A module runs when something in it is first used: the start is spared what the first screen does not need. */
const transform = { experimentalImportSupport: true, inlineRequires: true };

export default { ...config, transformer: { ...(transformer as object), getTransformOptions: async () => ({ transform }) } };
