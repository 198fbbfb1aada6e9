import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {verticalScale} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import delivery from '@/store/delivery/actions';
import {failedTabsSelector} from '@/store/delivery/selectors';
import {type Address, hasCoordinates} from '@/utils/addresses';
import LocationError from '@drawings/ic_location_error.svg';

import {strings} from './texts';

interface Props {
  address?: Address;
  onOtherAddress?: () => void;
}

/** No store was found. If that is because a search failed, the address isn't to blame and the customer can retry. */
export const NoStores = ({address, onOtherAddress}: Props) => {
  const dispatch = useDispatch();
  const hasFailed = useSelector(state => failedTabsSelector(state).length > 0);

  return (
    <View style={styles.frame}>
      {hasFailed && hasCoordinates(address) ? (
        <ErrorView handleError={() => void dispatch(delivery.findStores(address))} />
      ) : (
        <ErrorView
          acceptText={strings.TRY_ADDRESS_AGAIN()}
          asset={LocationError}
          description={strings.DIRECTION_WRONG()}
          handleError={onOtherAddress}
          title={null}
        />
      )}
    </View>
  );
};

// The error view takes its height from the parent, which a scroll view doesn't give it.
const styles = StyleSheet.create({frame: {height: verticalScale(190) + 190}});
