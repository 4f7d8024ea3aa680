const {withAndroidManifest} = require('expo/config-plugins');

/** Otherwise the camera permission hides the app in the store from devices without a camera. */
module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const features = ['android.hardware.camera', 'android.hardware.camera.autofocus'];
    config.modResults.manifest['uses-feature'] = features.map((name) => ({
      $: {'android:name': name, 'android:required': 'false'},
    }));
    return config;
  });
