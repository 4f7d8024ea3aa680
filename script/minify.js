const minify = require('metro-minify-terser');

/**
 * Browsers compile functions in brackets while they arrive, and others when they are first called,
 * which holds the page up. That pays for the map library, which runs whole and soon, and for nothing
 * else of the app.
 */
module.exports = ({config, ...module}) => {
  const isMapLibrary = module.filename.includes('/maplibre-gl/');
  const output = {...config.output, wrap_func_args: isMapLibrary};
  return minify({...module, config: {...config, output}});
};
