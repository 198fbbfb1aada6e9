const {copyFileSync} = require('node:fs');
const {join, resolve} = require('node:path');

const {
  IOSConfig,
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

/** Starts the marketing SDK, which has no plugin of its own, with the settings at this path. */
const withSelligent = (config, path) =>
  withPlugins(config, [
    [withDangerousMod, ['android', copySettings(path)]],
    [withDangerousMod, ['ios', copySettings(path)]],
    [withMainApplication, insertBefore('    loadReactNative(this)', '    com.selligent.RNSelligent.configure(this)\n')],
    [withXcodeProject, bundleSettings],
    [withAppDelegate, insertBefore('import ReactAppDependencyProvider', 'import RNSelligentMobileSDK\n')],
    [
      withAppDelegate,
      insertBefore(
        '    return super.application(application, didFinishLaunchingWithOptions',
        `    ${call('configureWithLaunchOptions', 'launchOptions')}\n`,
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
