import {useState} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {ResultsList} from '@/app/components/ResultsList';
import {TextField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {withFormikField} from '@/app/components/withFormikField';
import {colors, spacingTokens} from '@/app/styles';
import {getIdentificationType} from '@/store/auth/normalisers';
import type {CompanyValues} from '@/store/auth/types';

interface Option {
  title: string;
}

interface Props {
  items: readonly Option[];
  value?: CompanyValues['identificationType'];
  placeholder: string;
  error?: string;
  invalid?: boolean;
  onChange: (option: Option) => void;
}

const caret = <Icon color={colors.grey300} name="caret-down" size={16} />;

const Selector = ({items, value, placeholder, error, invalid, onChange}: Props) => {
  const [showList, setShowList] = useState(false);
  const selected = getIdentificationType(value);

  const toggleList = () => {
    Keyboard.dismiss();
    setShowList(!showList);
  };

  const choose = (option: Option) => {
    onChange(option);
    setShowList(false);
  };

  return (
    <View>
      <Touchable
        accessibilityLabel={[placeholder, selected, invalid && error].filter(Boolean).join(', ')}
        aria-expanded={showList}
        onPress={toggleList}
      >
        <TextField {...{error, invalid, placeholder}} itsButton rightIcon={caret} value={selected} />
      </Touchable>
      {showList && <ResultsList customStyle={styles.list} items={items} onPress={choose} />}
    </View>
  );
};

export const IdentificationTypeSelector = withFormikField(Selector);

const styles = StyleSheet.create({
  // Pushes the next fields down: Android ignores presses on what overflows its parent.
  list: {
    position: 'relative',
    flexGrow: 0,
    marginBottom: spacingTokens.SPACING_MD,
    borderWidth: 1,
    borderColor: colors.grey100,
    shadowOpacity: 0.25,
  },
});
