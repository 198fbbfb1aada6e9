import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

interface Props {
  alcoholMessage: string;
  showIcon?: boolean;
}

/** Veils its parent, a card's image, with the hours in which the product is sold or, without them, with an icon. */
export const AlcoholUnavailableOverlay = ({alcoholMessage, showIcon}: Props) => (
  <View style={styles.veil}>
    {(showIcon || !alcoholMessage) && <Icon color={colors.white} name="ban" size={15} style={styles.icon} />}
    {!!alcoholMessage && (
      <Text xxsBodyBold white center>
        {alcoholMessage}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 15,
    backgroundColor: colors.translucentBlack,
  },
  icon: {margin: 4},
});
