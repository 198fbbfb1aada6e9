import {colors} from '@/app/styles';

import {ARC, getDash, type ProgressArcProps, SIZE, STROKE} from './arc';

export const ProgressArc = ({fill}: ProgressArcProps) => (
  <svg aria-hidden fill="none" height={SIZE} strokeLinecap="round" strokeWidth={STROKE} width={SIZE}>
    <path d={ARC} stroke={colors.alto} />
    {fill > 0 && <path d={ARC} stroke={colors.oceanGreen} strokeDasharray={getDash(fill).join(' ')} />}
  </svg>
);
