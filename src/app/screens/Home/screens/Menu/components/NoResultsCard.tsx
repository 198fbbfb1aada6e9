import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';

import {strings} from '../texts';

export const NoResultsCard = () => (
  <View style={styles.card}>
    <Text xsBodyBold basil500 center textProps={{numberOfLines: 1}}>
      {strings.NO_RESULTS()}
    </Text>
    <Text xsBody grey300 center>
      {strings.TRY_SEARCH()}
    </Text>
  </View>
);

const styles = StyleSheet.create({card: {minHeight: 40, paddingVertical: spacingTokens.SPACING_LG}});
