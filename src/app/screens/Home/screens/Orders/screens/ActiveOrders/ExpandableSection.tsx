import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {Icon} from '@/app/components/Icon';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors, spacingTokens} from '@/app/styles';

import {strings} from '../../texts';

interface Props {
  title: string;
  children: ReactNode;
}

/** A heading that opens and closes what is under it. */
export const ExpandableSection = ({title, children}: Props) => {
  // Undefined until the first press: most customers never open it.
  const [isOpen, setOpen] = useState<boolean>();
  const action = isOpen ? strings.SEE_LESS() : strings.SEE_MORE();

  return (
    <View>
      <Touchable aria-expanded={!!isOpen} style={styles.header} onPress={() => setOpen(!isOpen)}>
        <Separator style={styles.title} text={title} />
        <Text xxsBodyBold basil500>
          {action}
        </Text>
        <Icon color={colors.basil500} name="chevron-down" size={16} style={isOpen && styles.turned} />
      </Touchable>
      {isOpen !== undefined && <Collapsible collapsed={!isOpen}>{children}</Collapsible>}
    </View>
  );
};

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS, height: MIN_TOUCH_SIZE},
  title: {flex: 1, marginRight: SPACING_XS},
  turned: {transform: [{rotate: '180deg'}]},
});
