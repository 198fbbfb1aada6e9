import {memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {accessibleNames} from '@/app/components/accessibleNames';
import {spacingTokens} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {buildValue} from '@/config/build';
import {isIos} from '@/config/device';
import {Web} from '@/platform/Web';
import {shouldShowWebloyalty} from '@/store/settings/flags';

const PAGE = buildValue('WEBLOYALTY_URL');
const CAMPAIGN_ID = buildValue(isIos ? 'WEBLOYALTY_CAMPAIGN_ID_IOS' : 'WEBLOYALTY_CAMPAIGN_ID_ANDROID');
const BANNER_TYPE = 'fullscreen';

const SOURCE = {uri: `${PAGE}?campaign=${encodeURIComponent(CAMPAIGN_ID)}&type=${BANNER_TYPE}`};

// Phones want a value at the end.
const WEBLOYALTY_SCRIPT = `{
  const banner = document.querySelector('[id^="WLS_banner_"]');
  if (banner) banner.style.textAlign = 'right';
}
true;`;

/** A marketing banner beside an order. There is none without a campaign, or if it can't be loaded. */
export const WebloyaltyBanner = memo(function WebloyaltyBanner() {
  const isOn = useFlag(shouldShowWebloyalty);
  const [hasFailed, setFailed] = useState(false);
  if (!isOn || !PAGE || !CAMPAIGN_ID || hasFailed) return null;

  const hide = () => setFailed(true);
  return (
    <View style={styles.container}>
      <Web
        onError={hide}
        onHttpError={hide}
        script={WEBLOYALTY_SCRIPT}
        source={SOURCE}
        style={styles.page}
        title={accessibleNames.advertisement}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: 180,
    marginVertical: spacingTokens.SPACING_XS,
  },
  page: {alignSelf: 'stretch'},
});
