import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {ResultsList} from '@/app/components/ResultsList';
import {SelectorField} from '@/app/components/SelectorField';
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

const Selector = ({items, value, placeholder, error, invalid, onChange}: Props) => {
  const [showList, setShowList] = useState(false);

  const choose = (option: Option) => {
    onChange(option);
    setShowList(false);
  };

  return (
    <View>
      <SelectorField
        error={invalid ? error : undefined}
        expanded={showList}
        onPress={() => setShowList(!showList)}
        placeholder={placeholder}
        value={getIdentificationType(value)}
      />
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
