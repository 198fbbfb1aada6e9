import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';

import {strings} from './texts';

/** Names the kind of a point in a public space. */
export const PlaceLabel = ({isFornocar}: {isFornocar?: boolean}) => (
  <View style={styles.tag}>
    <Text xxsBody basil500>
      {isFornocar ? strings.FORNOCAR_LABEL() : strings.HOTSPOT_LABEL()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacingTokens.SPACING_XS,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.basil200,
  },
});
