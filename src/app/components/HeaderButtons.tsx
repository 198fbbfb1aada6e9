import {StyleSheet, View} from 'react-native';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {strings} from '@/config/texts/app';
import auth from '@/store/auth/actions';
import {hasGuestOrderSelector} from '@/store/auth/selectors';
import AddAddress from '@drawings/ic_add_address.svg';

import {Icon} from './Icon';
import {Text} from './Text';
import {Touchable} from './Touchable';

const closeIconProps = {name: 'close', size: 16, color: colors.basil500} as const;

interface CloseBackButtonProps {
  /** Whether the label is shown beside the cross. */
  labelVisible: boolean;
  onClose: () => void;
}

export const CloseBackButton = ({labelVisible, onClose}: CloseBackButtonProps) => (
  <Touchable accessibilityLabel={strings.CLOSE()} onPress={onClose} style={styles.button}>
    <View style={styles.circle}>
      <Icon {...closeIconProps} />
    </View>
    {labelVisible && <Text basil500>{strings.CLOSE()}</Text>}
  </Touchable>
);

/** Closes the screen that contains it. */
export const CloseHeaderButton = ({onClose}: {onClose?: () => void}) => {
  const navigation = useScreenNavigation();
  const close = () => {
    onClose?.();
    navigation.pop();
  };
  return <CloseBackButton labelVisible={false} onClose={close} />;
};

/** Signs the customer out as well; the screen closes without waiting for it. A guest keeps sight of a running order. */
export const LogoutCloseHeaderButton = () => {
  const dispatch = useDispatch();
  const hasGuestOrder = useSelector(hasGuestOrderSelector);
  return <CloseHeaderButton onClose={hasGuestOrder ? undefined : () => void dispatch(auth.leaveSession())} />;
};

/** Adds a saved address, while one of the kinds of address is still free. */
export const AddAddressHeaderButton = () => {
  const navigation = useScreenNavigation();
  const isDisabled = useSelector(state => state.auth.enabledAddressKinds.length === 0);
  return (
    <Touchable
      accessibilityLabel={strings.ADD_ADDRESS()}
      disabled={isDisabled}
      onPress={() => navigation.navigate('HandleAddress')}
      style={styles.button}
    >
      <AddAddress color={isDisabled ? colors.alto : colors.basil500} size={20} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {minWidth: 44, minHeight: 44, flexDirection: 'row', gap: 8, alignItems: 'center', justifyContent: 'center'},
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.basil50,
    ...colors.buttonShadow,
  },
});
