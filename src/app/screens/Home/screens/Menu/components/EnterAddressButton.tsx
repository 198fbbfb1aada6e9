import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {redirectIfHasInvalidAddress} from '@/store/nav/helpers';

/** Leads to address entry, from a bar at the foot of the menu. */
export const EnterAddressButton = ({title}: {title: string}) => {
  const dispatch = useDispatch();
  return (
    <View style={styles.bar}>
      <IconButton large pepperoncini title={title} onPress={() => redirectIfHasInvalidAddress(dispatch)} />
    </View>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {
    paddingVertical: SPACING_SM,
    paddingHorizontal: SPACING_MD,
    borderTopWidth: 1,
    borderTopColor: colors.alto,
    backgroundColor: colors.white,
  },
});
