import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {useDispatch} from '@/app/useDispatch';
import {redirectIfHasInvalidAddress} from '@/store/nav/helpers';

/** Floats over the bottom of its parent and leads to address entry. */
export const EnterAddressButton = ({title}: {title: string}) => {
  const dispatch = useDispatch();
  return (
    <IconButton
      large
      pepperoncini
      style={styles.button}
      title={title}
      onPress={() => redirectIfHasInvalidAddress(dispatch)}
    />
  );
};

const styles = StyleSheet.create({button: {position: 'absolute', right: 16, bottom: 16, left: 16}});
