import {StyleSheet, View} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Touchable} from '@/app/components/Touchable';
import AngleDown from '@drawings/ic_angle_down_grey.svg';

interface Props {
  /** Of what it opens and closes. */
  title: string;
  isOpen: boolean;
  onChange: (isOpen: boolean) => void;
}

export const SectionToggle = ({title, isOpen, onChange}: Props) => (
  <Touchable
    accessibilityLabel={title}
    activeOpacity={activeOpacities.NONE}
    aria-expanded={isOpen}
    onPress={() => onChange(!isOpen)}
    style={styles.toggle}
  >
    <View style={isOpen && styles.open}>
      <AngleDown size={16} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  toggle: {marginLeft: 15, paddingLeft: 5},
  open: {transform: [{rotate: '180deg'}]},
});
