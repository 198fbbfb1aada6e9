import type {RootState} from '../types';

import type {StoreChoice} from './types';

export const storeChoiceSelector = ({delivery}: RootState): StoreChoice => ({
  storeId: delivery.selectedStore?.id,
  dispatchMethod: delivery.deliveryType,
});
