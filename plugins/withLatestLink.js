const {CodeGenerator, withMainActivity} = require('expo/config-plugins');

/**
 * Opens the right link after Android has ended the app in the background. The recreated activity
 * still has the link of its first start, and gets a new one in `onNewIntent`, before JavaScript
 * runs. React Native alone would open the old link again, and lose the new one.
 */
module.exports = (config) =>
  withMainActivity(config, (config) => {
    const {modResults} = config;
    const insert = (tag, anchor, newSrc) => {
      const place = {src: modResults.contents, tag, anchor, offset: 0, comment: '//'};
      modResults.contents = CodeGenerator.mergeContents({...place, newSrc}).contents;
    };
    insert('forget-old-link', /super\.onCreate\(/, FORGET_OLD_LINK);
    insert('keep-new-link', /override fun onCreate\(/, KEEP_NEW_LINK);
    return config;
  });

// The flag: opened from the list of recent apps, after the back button had closed the activity.
const FORGET_OLD_LINK = `\
    val isFromHistory =
      intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null`;

const KEEP_NEW_LINK = `\
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`;
