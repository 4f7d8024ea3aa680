const {withInfoPlist} = require('expo/config-plugins');

/** With this id, the app on iPhones asks the store whether there is a newer version. */
module.exports = (config) =>
  withInfoPlist(config, (config) => {
    const id = process.env.EXPO_PUBLIC_APP_STORE_ID;
    if (id) config.modResults.AppStoreID = id;
    return config;
  });
