import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Auth/screens/PickUpOrDelivery/texts';
import {spacingTokens} from '@/app/styles';
import LocationError from '@drawings/ic_location_error.svg';

/** No store serves the address. */
export const OutOfCoverageCard = ({goBack}: {goBack: () => void}) => (
  <View style={styles.card}>
    <LocationError size={180} style={styles.image} />
    <Text center mHeading textProps={{role: 'heading'}}>
      {strings.OUT_OF_COVERAGE_AREA()}
    </Text>
    <Text center xsBody>
      {strings.DIRECTION_WRONG()}
    </Text>
    <IconButton large primary onPress={() => goBack()} title={strings.MODIFY_BTN()} />
  </View>
);

const styles = StyleSheet.create({
  card: {alignSelf: 'stretch', gap: spacingTokens.SPACING_SM},
  image: {alignSelf: 'center'},
});
