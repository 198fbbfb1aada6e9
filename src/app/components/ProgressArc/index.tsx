import {getArc, type ProgressArcProps} from './arc';

/** An arc that is filled up to a point, with round ends. */
export const ProgressArc = (props: ProgressArcProps) => {
  const {size, stroke, color, track, fill} = props;
  const {path, dash} = getArc(props);
  return (
    <svg aria-hidden fill="none" height={size} strokeLinecap="round" strokeWidth={stroke} width={size}>
      {track && <path d={path} stroke={track} />}
      {fill > 0 && <path d={path} stroke={color} strokeDasharray={dash.join(' ')} />}
    </svg>
  );
};
