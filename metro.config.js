const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's database engine is served as a file of its own.
config.resolver.assetExts.push('wasm');
// Test files and the programs beside the app never belong to a bundle.
const beside = ['backend', 'bench', 'build', 'dist', 'journeys'].map((folder) => path.join(__dirname, folder));
config.resolver.blockList = [
  ...beside.map((folder) => new RegExp(`^${folder.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}[\\\\/]`)),
  /\.test\.tsx?$/,
];

module.exports = config;
