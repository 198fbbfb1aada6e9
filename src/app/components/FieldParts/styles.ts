import {StyleSheet} from 'react-native';

export const styles = StyleSheet.create({
  // The touch target is twice the icon's size; the margins give that space back to the field.
  iconButton: {
    width: 44,
    height: 44,
    marginHorizontal: -8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
