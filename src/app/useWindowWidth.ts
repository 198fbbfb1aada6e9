import {useWindowDimensions} from 'react-native';

import {MAX_WINDOW_WIDTH} from '@/config/device';

/** The app's width now: a foldable phone opens and closes, and a tablet turns. */
export const useWindowWidth = () => Math.min(useWindowDimensions().width, MAX_WINDOW_WIDTH);
