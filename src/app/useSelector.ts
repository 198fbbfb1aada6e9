import {useSelector as useStoreSelector} from 'react-redux';

import type {RootState} from '@/store/types';

export const useSelector = useStoreSelector.withTypes<RootState>();
