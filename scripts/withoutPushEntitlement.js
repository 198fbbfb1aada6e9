const {withEntitlementsPlist} = require('expo/config-plugins');

/** For builds signed with a free Apple account, which has no push notifications. Has to come before expo-notifications. */
const withoutPushEntitlement = config =>
  withEntitlementsPlist(config, file => {
    delete file.modResults['aps-environment'];
    return file;
  });

module.exports = withoutPushEntitlement;
