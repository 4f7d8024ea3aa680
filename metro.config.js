const {getDefaultConfig} = require('expo/metro-config');
const {withUniwindConfig} = require('uniwind/metro');

const config = getDefaultConfig(__dirname);
// Without "module" phones take parts of a package from two builds of it, each with a state of its own.
config.resolver.resolverMainFields = ['react-native', 'browser', 'module', 'main'];
config.resolver.assetExts.push('wasm', 'pbf'); // SQLite in the browser, the letters of phones' maps

// Reads the colours of class names. As one file it weighs half of what its many modules do.
const culori = require.resolve('culori').replace(/\.cjs$/, '.min.mjs');
// Phones run animations in an engine of their own. Bundles to be played in Node take the side that needs none.
const sideOf = (context, name) =>
  process.env.PLAYED && /react-native-(worklets|reanimated)/.test(name + context.originModulePath)
    ? {...context, preferNativePlatform: false}
    : context;
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'culori'
    ? {type: 'sourceFile', filePath: culori}
    : context.resolveRequest(sideOf(context, name), name, platform);

config.transformer.minifierPath = require.resolve('./script/minify.js');

// A module runs when something of it is first used: the first screen doesn't wait for the others.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
});

// Build settings are written into the code, so what was built with others is no use.
const settings = Object.entries(process.env).map(([name, value]) => `${name}=${value}`);
config.cacheVersion = settings
  .filter((setting) => setting.startsWith('EXPO_PUBLIC_'))
  .sort()
  .join();

// With live reload, app and backend share the address of Expo's own server. Builds have such a
// server too, but ask it nothing: the backend starts with the first question.
config.server.enhanceMiddleware = (app) => {
  let server;
  return (...question) => {
    server ??= withBackend(app);
    server(...question);
  };
};
const withBackend = (app) =>
  require('tsx/cjs/api').require('./backend/withBackend.ts', __filename).withBackend(app);

module.exports = withUniwindConfig(config, {
  cssEntryFile: './src/global.css',
  dtsFile: './uniwind-types.d.ts',
});
