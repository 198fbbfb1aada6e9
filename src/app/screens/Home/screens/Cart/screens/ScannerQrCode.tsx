import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {AlertText} from '@/app/components/AlertText';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useIsAppAway} from '@/app/useIsAppAway';
import {QrScanner} from '@/platform/camera/QrScanner';
import cart from '@/store/cart/actions';
import {strings} from '@/utils/permissionsUtils/texts';

/** Puts the first QR code that it reads on the cart and closes. The screen that opened it applies the code. */
const ScannerQrCode = ({navigation, params: {reset}}: ScreenProps<'ScannerQrCode'>) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isAppAway = useIsAppAway();
  const [hasFailed, setHasFailed] = useState(false);
  const hasRead = useRef(false);

  const handleScan = (data: string) => {
    if (hasRead.current) return;
    hasRead.current = true;
    dispatch(cart.setCouponFromQrCode(data.trim()));
    reset();
    navigation.goBack();
  };

  return (
    <View style={styles.screen}>
      {hasFailed ? (
        <AlertText xsBody center style={styles.failure}>
          {strings.CAMERA_BLOCKED_ALERT_CONTENT()}
        </AlertText>
      ) : (
        <>
          <QrScanner isPaused={isAppAway || !isFocused} onError={() => setHasFailed(true)} onScan={handleScan} />
          <View style={styles.viewfinder} />
        </>
      )}
    </View>
  );
};

export default ScannerQrCode;

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black},
  viewfinder: {width: 240, height: 240, borderWidth: 3, borderRadius: 16, borderColor: colors.white},
  failure: {padding: spacingTokens.SPACING_MD, color: colors.white},
});
