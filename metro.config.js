const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's database engine is served as a file of its own.
config.resolver.assetExts.push('wasm');

/** Another program than the app, for the kit page and the measurements: its entry, from the project's folder. */
const entry = process.env.APP_ENTRY;

// Built modules name their files by path and hold the settings: no other copy of the project, and no build with other
// settings, may share them.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([__dirname, settings.sort()]);

// In a browser a module runs when something of it is first used, so the sign-in form does not wait for the others.
// A phone that wakes the app for a push needs what listens to it at once.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
});

// Test files and the programs beside the app never belong to its bundle.
const beside = ['backend', 'build', 'dist', 'journeys', 'phones', ...(entry ? [] : ['bench'])];
config.resolver.blockList = [
  ...beside.map(
    (folder) => new RegExp(`^${path.join(__dirname, folder).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}[\\\\/]`),
  ),
  /\.test\.tsx?$/,
];
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, entry && name === '@/shell/entry' ? path.join(__dirname, entry) : name, platform);

module.exports = config;
