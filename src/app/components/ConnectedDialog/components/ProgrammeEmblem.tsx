import {PointsLogo} from '@/app/components/PointsLogo';
import Levels from '@drawings/levels.svg';

const IMAGE_WIDTH = 160;
const IMAGE_HEIGHT = 80;
const LOGO_HEIGHT = 48;

/** The levels over the logo of the loyalty programme. */
export const ProgrammeEmblem = () => (
  <>
    <Levels height={IMAGE_HEIGHT} width={IMAGE_WIDTH} />
    <PointsLogo height={LOGO_HEIGHT} />
  </>
);
