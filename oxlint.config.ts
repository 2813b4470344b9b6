/*
 * Sets up the linter, above all the rule of which directory may import from which. `floors` is
 * read from the bottom up, and each room gets an override that bars every `#/` path except its own
 * and those of lower floors. Moving a room therefore also changes what others may import. The
 * server has a list of its own, and tests are exempt.
 */
import { defineConfig, type OxlintOverride } from 'oxlint';

/** The house from the ground up. A room uses those on the floors below it: none above, and none beside. */
const floors = [
  ['app.json'],
  ['platform'],
  ['framework/core'],
  ['framework/data'],
  ['framework/runtime'],
  ['framework/components'],
  ['framework/function'],
  ['framework/media', 'framework/flow', 'framework/debug'],
  ['framework/form', 'framework/screens'],
  ['framework/jim'],
  ['app'],
  ['pages/units', 'pages/HouTaiGongNen'],
  ['pages/shared'],
  ['pages/APP'],
  ['pages/Showcase'],
];

/** Only the start loads the developers' tools: they are no part of a release. */
const isForReleases = (room: string) => room !== 'framework/debug';

/** These rooms lie below the phone and its screens. */
const withoutScreens = ['framework/core', 'framework/data'];
const plainWords = { name: 'react-native', importNames: ['Text'], message: 'Plain texts are Words, bound ones MbText.' };

/**
 * The patterns work as in a gitignore file: the first bars everything, and the later ones with `!`
 * let rooms back in, so their order matters. For `platform` these are `#/platform` and
 * `#/app.json`, each with what lies below it. The `#` is escaped because it would start a comment
 * there.
 */
const mayUse = (room: string, others: string[], paths: { name: string }[] = []): OxlintOverride => ({
  files: [`${room}/**`, `${room}.ts`],
  rules: {
    'no-restricted-imports': ['error', {
      paths,
      patterns: [{
        group: ['\\#/**', ...[room, ...others].flatMap((name) => [`!\\#/${name}`, `!\\#/${name}/**`])],
        message: `${room} does not know it: oxlint.config.ts lists the rooms from the ground up.`,
      }],
    }],
  },
});

/**
 * Where several overrides match a file, the later one wins, so the one for tests has to stand
 * last.
 */
export default defineConfig({
  ignorePatterns: ['dist', 'android', 'ios'],
  categories: { correctness: 'error' },
  rules: {
    'no-unused-vars': ['error', { ignoreRestSiblings: true, argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' }],
    'no-unused-expressions': ['error', { allowTernary: true, allowShortCircuit: true }],
    'no-empty-pattern': ['error', { allowObjectPatternsAsParameters: true }],
    'no-control-regex': 'off',
    'unicorn/no-useless-spread': 'off',
  },
  overrides: [
    ...floors.flatMap((rooms, floor) => {
      // The slice ends before the room's own floor, so `framework/media` may not use
      // `framework/flow` beside it.
      const below = floors.slice(0, floor).flat().filter(isForReleases);
      return rooms.map((room) => {
        const isPage = room === 'app' || room.startsWith('pages/');
        const paths = withoutScreens.includes(room) ? [{ name: 'react' }, { name: 'react-native' }] : isPage ? [plainWords] : [];
        return mayUse(room, below, paths);
      });
    }),
    mayUse('server', ['pages/**/dataset', 'pages/units', 'framework/data/entity', 'framework/jim/packets']),
    { files: ['**/*.test.ts', '**/*.fixture.ts'], rules: { 'no-restricted-imports': 'off' } },
  ],
});
