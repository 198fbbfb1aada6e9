import {useState} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {colors, typography} from '@/app/styles';
import {useOneAtATime} from '@/app/useOneAtATime';
import {strings} from '@/config/texts/home';

interface Props {
  disabled?: boolean;
  onPress: () => Promise<void>;
}

/** Spins until the editor opens: the cart is checked against the menu first. */
export const ModifyLink = ({disabled, onPress}: Props) => {
  const [isOpening, setOpening] = useState(false);
  const open = useOneAtATime(() => {
    setOpening(true);
    return onPress().finally(() => setOpening(false));
  });

  return (
    <Touchable aria-busy={isOpening} disabled={disabled} style={styles.link} onPress={open}>
      <CustomText style={typography.modifyLinkFont}>{strings.MODIFY()}</CustomText>
      {isOpening && <ActivityIndicator aria-hidden color={colors.success500} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  link: {flexDirection: 'row', flexGrow: 1, alignItems: 'center', gap: 6, minHeight: 28},
});
