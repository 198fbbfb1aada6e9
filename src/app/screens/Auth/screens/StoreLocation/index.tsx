import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useOneAtATime} from '@/app/useOneAtATime';
import {formatLocation} from '@/utils/maps';

import {StoreLocationView} from './StoreLocationView';
import {openDirections} from './directions';

/** A store or pick-up point on a map. */
const StoreLocation = ({params: {storeInfo, orderCoordinates}}: ScreenProps<'StoreLocation'>) => {
  // Without an address the order's position is 0, 0. The maps app then starts from where the customer is.
  const from = Number(orderCoordinates?.latitude) || Number(orderCoordinates?.longitude) ? orderCoordinates : undefined;
  const handleHowToArrive = useOneAtATime(() => openDirections(from, formatLocation(storeInfo).coordinate));

  return (
    <StoreLocationView
      address={storeInfo.textAddress}
      coordinate={storeInfo}
      onHowToArrive={handleHowToArrive}
      pickUpWaitTime={storeInfo.pickUpWaitTime}
      storeName={storeInfo.name}
    />
  );
};

export default StoreLocation;
