import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {spacingTokens} from '@/app/styles';
import Illustration from '@drawings/empty_cart.svg';

import {strings} from './texts';

export const EmptyCart = () => {
  const navigation = useScreenNavigation();

  return (
    <View style={styles.container}>
      <Illustration height={133} width={192} />
      <Text xsBody grey300 center>
        {strings.EMPTY_TEXT()}
      </Text>
      <IconButton secondary title={strings.EMPTY_BUTTON()} onPress={() => navigation.navigate('Menu')} />
    </View>
  );
};

const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacingTokens.SPACING_LG,
    paddingVertical: spacingTokens.SPACING_MD,
    paddingHorizontal: spacingTokens.SPACING_XL,
  },
});
