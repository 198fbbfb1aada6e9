import {Path, Svg} from 'react-native-svg';

import {colors} from '@/app/styles';

import {ARC, getDash, type ProgressArcProps, SIZE, STROKE} from './arc';

export const ProgressArc = ({fill}: ProgressArcProps) => (
  <Svg fill="none" height={SIZE} strokeLinecap="round" strokeWidth={STROKE} width={SIZE}>
    <Path d={ARC} stroke={colors.alto} />
    {fill > 0 && <Path d={ARC} stroke={colors.oceanGreen} strokeDasharray={getDash(fill)} />}
  </Svg>
);
