import {CustomText} from '@/app/components/CustomText';
import {typography} from '@/app/styles';

interface Props {
  text?: string | null;
  maxLength?: number;
}

const style = [typography.avalaibleCharacters, {textAlign: 'right'} as const];

/** How many characters may still be typed. */
export const CharacterCounter = ({text, maxLength = 0}: Props) => (
  <CustomText style={style}>{`${maxLength - (text?.length ?? 0)}/${maxLength}`}</CustomText>
);
