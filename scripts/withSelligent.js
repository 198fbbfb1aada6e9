const {copyFileSync} = require('node:fs');
const {join, resolve} = require('node:path');

const {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withMainApplication,
  withPlugins,
  withXcodeProject,
} = require('expo/config-plugins');

const {insertBefore} = require('./editNative');

/** Where the SDK's Gradle script looks for its settings: beside `android`. */
const SETTINGS = 'selligent.json';

const TOKEN_RECEIVED = 'didRegisterForRemoteNotificationsWithDeviceToken';

// The SDK documents its Objective-C selectors, but not their names in Swift.
const call = (selector, argument) => `_ = RNSelligent.perform(NSSelectorFromString("${selector}:"), with: ${argument})`;

/** Since the app starts in a scene, its launch options no longer hold the push message that opened it. */
const PUSH_LISTENER = `class OpenedPushListener: NotificationDelegate {
  func didReceive(_ response: UNNotificationResponse, completionHandler: @escaping () -> Void) -> Bool {
    let done: @convention(block) () -> Void = {}
    _ = RNSelligent.perform(
      NSSelectorFromString("didReceiveNotificationResponse:withCompletionHandler:"),
      with: response,
      with: unsafeBitCast(done, to: AnyObject.self))
    return false
  }
}

`;

const copySettings = path => file => {
  const {projectRoot} = file.modRequest;
  copyFileSync(resolve(projectRoot, path), join(projectRoot, SETTINGS));
  return file;
};

const bundleSettings = file => {
  IOSConfig.XcodeUtils.addResourceFileToGroup({
    project: file.modResults,
    filepath: `../${SETTINGS}`,
    groupName: file.modRequest.projectName,
    isBuildFile: true,
  });
  return file;
};

/**
 * Android hands push messages to one service of the app, that with the highest priority. The SDK listens for them too,
 * and would keep them from the app.
 */
const keepPushForApp = file => {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults);
  const named = (name, attributes) => ({$: {'android:name': name, ...attributes}});
  const service = named('expo.modules.notifications.service.ExpoFirebaseMessagingService', {
    'android:exported': 'false',
  });
  const filter = {$: {'android:priority': '1'}, action: [named('com.google.firebase.MESSAGING_EVENT')]};
  application.service = [...(application.service ?? []), {...service, 'intent-filter': [filter]}];
  return file;
};

/** Starts the marketing SDK, which has no plugin of its own, with the settings at this path. */
const withSelligent = (config, path) =>
  withPlugins(config, [
    [withDangerousMod, ['android', copySettings(path)]],
    [withDangerousMod, ['ios', copySettings(path)]],
    [withAndroidManifest, keepPushForApp],
    [withMainApplication, insertBefore('    loadReactNative(this)', '    com.selligent.RNSelligent.configure(this)\n')],
    [withXcodeProject, bundleSettings],
    [withAppDelegate, insertBefore('import React\n', 'internal import ExpoNotifications\n')],
    [
      withAppDelegate,
      insertBefore('import ReactAppDependencyProvider', 'import RNSelligentMobileSDK\nimport UserNotifications\n'),
    ],
    [withAppDelegate, insertBefore('@main\n', PUSH_LISTENER)],
    [
      withAppDelegate,
      insertBefore(
        '    return super.application(application, didFinishLaunchingWithOptions',
        `    ${call('configureWithLaunchOptions', 'launchOptions')}
    NotificationCenterManager.shared.addDelegate(OpenedPushListener())
`,
      ),
    ],
    [
      withAppDelegate,
      insertBefore(
        '  // Linking API',
        `  public override func application(_ application: UIApplication, ${TOKEN_RECEIVED} deviceToken: Data) {
    ${call(TOKEN_RECEIVED, 'deviceToken')}
    super.application(application, ${TOKEN_RECEIVED}: deviceToken)
  }

`,
      ),
    ],
  ]);

module.exports = withSelligent;
