import {useContext} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {ScreenKey} from '@/app/navigation/screenNavigation';
import {useSelector} from '@/app/useSelector';
import {isShown} from '@/store/nav/model';

interface Props {
  title: string;
  /** The item's name, for screen readers: many cards have the same price. */
  name?: string;
  small?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A card's price button. It watches the cart's price request itself, so that the request re-renders no card. */
export const AddButton = ({title, name, small, disabled, onPress, style}: Props) => {
  const screenKey = useContext(ScreenKey);
  // Most requests come from a sheet over the menu, where no card can be pressed.
  const pricesLoading = useSelector(({cart, nav}) => cart.pricesLoading && isShown(nav, screenKey));
  return (
    <IconButton
      small={small}
      basil
      accessibilityLabel={`${name}, ${title}`}
      contentStyle={styles.title}
      disabled={disabled || pricesLoading}
      style={style}
      title={title}
      onPress={onPress}
    />
  );
};

// A long price wraps on a narrow card.
const styles = StyleSheet.create({title: {flexShrink: 1}});
