const {withMainActivity} = require('expo/config-plugins');

const {insertBefore, replaceText} = require('./editNative');

const CREATE = '    super.onCreate(null)\n  }\n';

/**
 * Has the app read only the link or notification that it was opened with just now. Android keeps the intent that first
 * started the activity, and hands it over again whenever it restores the app. One that arrives while the app restarts
 * comes as a new intent, before anything listens.
 */
const withFreshIntent = config =>
  withMainActivity(
    withMainActivity(config, insertBefore('import android.os.Bundle', 'import android.content.Intent\n')),
    replaceText(
      CREATE,
      `    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) setIntent(Intent(Intent.ACTION_MAIN))
${CREATE}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    ),
  );

module.exports = withFreshIntent;
