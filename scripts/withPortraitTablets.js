const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

/**
 * Since Android 16, tablets and unfolded phones turn an app whatever its `orientation` says, unless it asks them not to. An
 * app that targets Android 17 (API level 37) can't: before that, it has to fit a window that is turned.
 */
const withPortraitTablets = config =>
  withAndroidManifest(config, file => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults);
    application.property = [...(application.property ?? []), {$: {'android:name': name, 'android:value': 'true'}}];
    return file;
  });

module.exports = withPortraitTablets;
