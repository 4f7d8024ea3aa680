const {getDefaultConfig} = require('expo/metro-config');
const {withUniwindConfig} = require('uniwind/metro');

const config = getDefaultConfig(__dirname);
// Without "module", phones would get two builds of some packages, each with its own state.
config.resolver.resolverMainFields = ['react-native', 'browser', 'module', 'main'];
config.resolver.assetExts.push('wasm', 'pbf'); // SQLite in browsers, fonts of the map on phones

// Parses the colours of class names. Its minified file is half as large as its many modules.
const culori = require.resolve('culori').replace(/\.cjs$/, '.min.mjs');
// Phones run animations in a second JavaScript engine. Bundles for `e2e/phone` contain the files of
// these libraries that don't need one.
const sideOf = (context, name) =>
  process.env.FOR_PHONE_TESTS &&
  /react-native-(worklets|reanimated)/.test(name + context.originModulePath)
    ? {...context, preferNativePlatform: false}
    : context;
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'culori'
    ? {type: 'sourceFile', filePath: culori}
    : context.resolveRequest(sideOf(context, name), name, platform);

config.transformer.minifierPath = require.resolve('./script/minify.js');

// Modules run when they are first used, so that the first screen doesn't wait for all others.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
});

// Build settings are compiled into the code, so each combination needs its own cache.
const settings = Object.entries(process.env).map(([name, value]) => `${name}=${value}`);
config.cacheVersion = settings
  .filter((setting) => setting.startsWith('EXPO_PUBLIC_'))
  .sort()
  .join();

// With live reload, Expo's server also serves the backend. Builds start that server, too, but send
// no requests, so the backend only starts with the first request.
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
