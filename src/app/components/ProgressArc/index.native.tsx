import {Path, Svg} from 'react-native-svg';

import {getArc, type ProgressArcProps} from './arc';

export const ProgressArc = (props: ProgressArcProps) => {
  const {size, stroke, color, track, fill} = props;
  const {path, dash} = getArc(props);
  return (
    <Svg fill="none" height={size} strokeLinecap="round" strokeWidth={stroke} width={size}>
      {track && <Path d={path} stroke={track} />}
      {fill > 0 && <Path d={path} stroke={color} strokeDasharray={dash} />}
    </Svg>
  );
};
