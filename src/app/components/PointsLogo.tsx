import {isPortugal} from '@/config/country';
import type {DrawingProps} from '@/utils/models';
import Logo from '@drawings/points-logo.svg';
import PortugueseLogo from '@drawings/points-logo_pt.svg';

export const FORNO_POINTS_LOGO = isPortugal ? PortugueseLogo : Logo;

/** The logo of the loyalty programme. Its letters take `color`. */
export const PointsLogo = (props: DrawingProps) => <FORNO_POINTS_LOGO {...props} />;
