import {Pressable, StyleSheet, View} from 'react-native';

import {PizzaSpinner} from '@/app/components/PizzaSpinner';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {timers} from '@/store/order/timers';

import {strings as creating} from '../OrderCreatingDialog/texts';

import {strings} from './texts';

interface Props {
  canCancel: boolean;
  onCancel: () => void;
  /** A press beside the link's text. */
  onCancelAndClose: () => void;
}

export const BUTTON_HEIGHT = 52;
const LINK_HEIGHT = 44;
const SPINNER_SIZE = 36;

/** Takes the pay button's place while the order is on its way, with a link that cancels it until it is sent. */
export const Progress = ({canCancel, onCancel, onCancelAndClose}: Props) => {
  const {guardProps} = useDoublePressGuard({onMount: true});

  return (
    <View {...guardProps} style={styles.area}>
      <View accessibilityLabel={creating.GENERATING_ORDER()} accessible role="progressbar" style={styles.pill}>
        <View aria-hidden>
          <PizzaSpinner size={SPINNER_SIZE} speed={timers.spinnerSpeed} />
        </View>
      </View>
      {canCancel && (
        <Pressable accessible={false} onPress={onCancelAndClose} style={styles.cancel} tabIndex={-1}>
          <Touchable onPress={onCancel} style={styles.link}>
            <Text xsBodyBold error700>
              {strings.CANCEL()}
            </Text>
          </Touchable>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // The dialog doesn't jump when the link goes.
  area: {minHeight: BUTTON_HEIGHT + LINK_HEIGHT},
  pill: {
    height: BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_HEIGHT / 2,
    backgroundColor: colors.pepperoncini500,
  },
  cancel: {alignItems: 'center'},
  link: {minHeight: LINK_HEIGHT, justifyContent: 'center'},
});
