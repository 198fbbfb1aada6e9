import {StyleSheet, View} from 'react-native';

import {spacingTokens} from '@/app/styles';
import Logo from '@drawings/logo-horizontal.svg';

export const LogoHeader = () => (
  <View style={styles.header}>
    <Logo height={30} width={156} />
  </View>
);

const styles = StyleSheet.create({header: {alignItems: 'center', marginBottom: spacingTokens.SPACING_LG}});
