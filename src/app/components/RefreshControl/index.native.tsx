import {RefreshControl as SystemRefreshControl} from 'react-native';

import {colors} from '@/app/styles';

import type {RefreshControlProps} from './types';

export const RefreshControl = (props: RefreshControlProps) => (
  <SystemRefreshControl colors={[colors.basil500]} tintColor={colors.basil500} {...props} />
);
