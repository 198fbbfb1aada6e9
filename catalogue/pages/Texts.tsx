import {useState} from 'react';

import {CustomText, textVariants} from '@/app/components/CustomText';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import {DEFAULT_FONTS, VARIANTS} from '@/app/styles/textTokens';

import {Example} from '../Example';

const Pressed = () => {
  const [presses, setPresses] = useState(0);
  return <Text onPress={() => setPresses(presses + 1)}>Pulsado {presses}</Text>;
};

const Texts = () => (
  <>
    <Example name="Pressed">
      <Pressed />
    </Example>
    <Example name="Text scale">
      {DEFAULT_FONTS.map(font => (
        <Text key={font} {...{[font]: true}}>
          {font} ₡ 12.500
        </Text>
      ))}
    </Example>
    <Example name="Text variants" background={colors.silver}>
      {VARIANTS.map(variant => (
        <Text key={variant} {...{[variant]: true}}>
          {variant}
        </Text>
      ))}
    </Example>
    <Example name="CustomText variants" background={colors.mercury}>
      {textVariants.map(variant => (
        <CustomText key={variant} {...{[variant]: true}}>
          {variant}
        </CustomText>
      ))}
    </Example>
  </>
);

export default Texts;
