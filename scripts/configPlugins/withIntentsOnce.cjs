const { withMainActivity } = require('expo/config-plugins');
const replaced = require('./replaced.cjs');

// Android gives a recreated window the intent that first opened it.
const FORGETS_OLD_INTENT = `
    val fromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || fromHistory) intent = Intent(Intent.ACTION_MAIN)
`;

// Expo drops an intent that comes before the app has loaded, as it does when Android had closed the app.
const KEEPS_EARLY_INTENT = `
  private var earlyIntent: Intent? = null

  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    if (reactDelegate == null) earlyIntent = intent
  }

  override fun onContentChanged() {
    super.onContentChanged()
    val intent = earlyIntent ?: return
    earlyIntent = null
    onNewIntent(intent)
  }
`;

/** A config plugin by which each link and each tapped notification reaches the app, and only once. */
module.exports = function withIntentsOnce(config) {
  return withMainActivity(config, (mod) => {
    const { modResults } = mod;
    modResults.contents = [
      [/^import android\.os\.Bundle$/m, 'import android.content.Intent\n$&'],
      [/^class MainActivity : ReactActivity\(\) \{\n/m, `$&${KEEPS_EARLY_INTENT.slice(1)}\n`],
      [
        /^ {2}override fun onCreate\(savedInstanceState: Bundle\?\) \{$/m,
        `$&${FORGETS_OLD_INTENT.trimEnd()}`,
      ],
    ].reduce((activity, [part, by]) => replaced(activity, part, by), modResults.contents);
    return mod;
  });
};
