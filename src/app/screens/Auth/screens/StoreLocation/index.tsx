import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useOneAtATime} from '@/app/useOneAtATime';
import {getWaitMinutes} from '@/store/delivery/methods';
import {getPickUpMethod} from '@/store/delivery/rules';
import {formatLocation} from '@/utils/maps';

import {StoreLocationView} from './StoreLocationView';
import {openDirections} from './directions';

/** Where a store or a pick-up point is. A point's record has the position of its store, so only the address tells. */
const StoreLocation = ({params: {storeInfo, orderCoordinates}}: ScreenProps<'StoreLocation'>) => {
  // Without an address the order's position is 0, 0. The maps app then starts from where the customer is.
  const from = Number(orderCoordinates?.latitude) || Number(orderCoordinates?.longitude) ? orderCoordinates : undefined;
  const coordinate = storeInfo.hotspotId ? undefined : formatLocation(storeInfo).coordinate;
  const handleHowToArrive = useOneAtATime(() => openDirections(from, coordinate ?? storeInfo.textAddress));

  return (
    <StoreLocationView
      address={storeInfo.textAddress}
      coordinate={coordinate}
      onHowToArrive={handleHowToArrive}
      waitTime={getWaitMinutes(getPickUpMethod(storeInfo), storeInfo)}
      storeName={storeInfo.name}
    />
  );
};

export default StoreLocation;
