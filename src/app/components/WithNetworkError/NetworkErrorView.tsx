import {StyleSheet, View} from 'react-native';

import {CustomButton} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {colors, spacingTokens, verticalScale} from '@/app/styles';
import NetworkError from '@drawings/no-connection.svg';

import {strings} from './texts';

interface Props {
  /** Tries again. */
  handleConnectivity: () => void;
}

export const NetworkErrorView = ({handleConnectivity}: Props) => (
  <View style={styles.block}>
    <NetworkError size={verticalScale(150)} />
    <CustomText center textProps={{role: 'heading'}} title>
      {strings.NO_CONNECTION()}
    </CustomText>
    <CustomText center primary>
      {strings.DESCRIPTION_NO_CONNECTION()}
    </CustomText>
    <CustomButton onPress={() => handleConnectivity()} primaryBtn style={styles.button} title={strings.TRY_AGAIN()} />
  </View>
);

const {SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  block: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_SM,
    padding: SPACING_LG,
    backgroundColor: colors.white,
  },
  button: {width: '100%', marginTop: SPACING_MD},
});
