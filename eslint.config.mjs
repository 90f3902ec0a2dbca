import hooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';
import { areas, layers, pureCore, top } from './layers.mjs';

const folder = (name) => [`@/${name}`, `@/${name}/**`];

/** Device libraries stay behind app/platform, so that every facility has one phone side and one browser side. */
const deviceLibraries = {
  group: [
    'expo-*',
    '!expo-modules-core',
    'react-native-mmkv',
    'react-native-maps',
    'react-native-webview',
    'leaflet',
    'react-native-view-shot',
    'react-native-ble-manager',
    'react-native-tcp-socket',
    '@react-native-community/netinfo',
    'socketcluster-client',
    'sql.js',
  ],
  message: 'Device libraries are reached through app/platform.',
};

const plainTexts = {
  name: 'react-native',
  importNames: ['Text', 'TextInput'],
  message: 'Use KWBText and the inputs of app/ui: they carry the theme and the limit of text scaling.',
};

const forbid = (patterns, paths = []) => ({
  '@typescript-eslint/no-restricted-imports': ['error', { patterns, paths }],
});

const above = (index) => [...layers.slice(index + 1), ...areas, ...top].flatMap(folder);

const layerRules = layers.map((layer, index) => {
  const higher = above(index).filter((name) => layer !== 'core' || !name.startsWith('@/domain'));
  const patterns = [{ group: higher, message: `app/${layer} may not import a layer above it.` }];
  if (layer !== 'platform') patterns.push(deviceLibraries);
  if (layer === 'core') {
    patterns.push({
      group: folder('domain'),
      message: "Only the types of the trade's records are known below app/domain.",
      allowTypeImports: true,
    });
  }
  if (layer === 'core' || layer === 'domain') {
    patterns.push({
      group: ['react', 'react-native'],
      message: `app/${layer} knows no screen.`,
      allowTypeImports: true,
    });
  }
  if (layer === 'ui') {
    patterns.push({
      group: folder('data/stores'),
      message: 'app/ui knows no store: screens hand in what it draws.',
      allowTypeImports: true,
    });
  }
  if (layer === 'domain') {
    patterns.push({ group: ['@/platform/**', 'mobx', 'axios'], message: 'app/domain holds pure rules.' });
    patterns.push({
      group: ['@/core/**', ...pureCore.map((name) => `!@/core/${name}`)],
      message: 'app/domain takes only the pure helpers of app/core.',
    });
  }
  return {
    files: [`app/${layer}/**/*.{ts,tsx}`],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: forbid(patterns, layer === 'ui' || layer === 'platform' ? [] : [plainTexts]),
  };
});

const areaRules = areas.map((area) => ({
  files: [`app/${area}/**/*.{ts,tsx}`],
  ignores: ['**/*.test.{ts,tsx}'],
  rules: forbid(
    [
      { group: top.flatMap(folder), message: 'No area imports the shell.' },
      {
        group: areas.filter((other) => other !== area).map((other) => `@/${other}/**`),
        message: 'Another area is used through its index only.',
      },
      deviceLibraries,
    ],
    [plainTexts],
  ),
}));

export default tseslint.config(
  { ignores: ['node_modules', 'dist', 'build', '.expo', 'public', 'android', 'ios'] },
  ...tseslint.configs.recommended,
  {
    // The compiler's own rules are left out with the compiler: it would freeze components that observe stores.
    plugins: { 'react-hooks': hooks },
    rules: { 'react-hooks/rules-of-hooks': 'error', 'react-hooks/exhaustive-deps': 'error' },
  },
  {
    languageOptions: { ecmaVersion: 'latest', sourceType: 'module' },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
    },
  },
  { files: ['**/*.{js,cjs}'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  { files: ['scripts/**', 'backend/**', 'bench/**', 'journeys/**'], rules: { 'no-console': 'off' } },
  ...layerRules,
  ...areaRules,
);
