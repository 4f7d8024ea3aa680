const minify = require('metro-minify-terser');

/**
 * Browsers compile functions in parentheses while the file is loading, and others when they are
 * first called. That speeds up the map library, since most of it runs at once, but not the rest.
 */
module.exports = ({config, ...module}) => {
  const isMapLibrary = module.filename.includes('/maplibre-gl/');
  const output = {...config.output, wrap_func_args: isMapLibrary};
  return minify({...module, config: {...config, output}});
};
