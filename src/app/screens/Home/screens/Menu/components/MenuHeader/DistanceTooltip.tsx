import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {strings} from '@/app/components/CustomHeader/texts';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {t} from '@/config/texts';
import {hasNearStoreSelector} from '@/store/delivery/selectors';
import {hasValidAddress} from '@/utils/addresses';

import {isFarSelector} from './selectors';

const NEARBY_LOCATION_TOOLTIP_TIMER = 4000;

/** Shows from when it mounts until its time is up or it is closed. It lies over the section tabs, which can be pressed. */
const Bubble = ({text}: {text: string}) => {
  const [isVisible, setIsVisible] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsVisible(false), NEARBY_LOCATION_TOOLTIP_TIMER);
    return () => clearTimeout(timer);
  }, []);

  if (!isVisible) return null;
  return (
    <View role="status" style={styles.tooltip}>
      <View style={styles.triangle} />
      <View style={styles.box}>
        <View style={styles.text}>
          <Text xxsBody white>
            {text}
          </Text>
        </View>
        <Touchable accessibilityLabel={t('app:close')} onPress={() => setIsVisible(false)}>
          <Icon color={colors.white} name="close-outline" size={20} />
        </Touchable>
      </View>
    </View>
  );
};

/** Warns that the device is far from the delivery address, or suggests picking up nearby. */
export const DistanceTooltip = () => {
  const isFocused = useIsFocused();
  const isTransitioning = useSelector(({nav}) => nav.isTransitioning);
  const address = useSelector(({auth}) => auth.activeAddress);
  const isFar = useSelector(isFarSelector);
  const hasNearStore = useSelector(hasNearStoreSelector);
  if (!isFocused || isTransitioning || !hasValidAddress(address) || !(isFar || hasNearStore)) return null;

  const text = isFar ? strings.AWAY_LOCATION() : strings.STORE_AWAY_FROM_ADDRESS();
  return <Bubble key={`${address.textAddress} ${isFar} ${hasNearStore}`} text={text} />;
};

const styles = StyleSheet.create({
  tooltip: {position: 'absolute', top: '90%', left: 0, width: 275, alignItems: 'center', pointerEvents: 'box-none'},
  triangle: {
    pointerEvents: 'none',
    borderBottomWidth: 10,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderColor: colors.transparent,
    borderBottomColor: colors.barelyTranslucentGray,
  },
  box: {
    pointerEvents: 'box-none',
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacingTokens.SPACING_XS,
    padding: spacingTokens.SPACING_SM,
    borderRadius: 8,
    backgroundColor: colors.barelyTranslucentGray,
  },
  text: {flex: 1, pointerEvents: 'none'},
});
