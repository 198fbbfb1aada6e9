import {StyleSheet} from 'react-native';

export const styles = StyleSheet.create({
  // Twice as large as its icon, so that a finger finds it; the margins give the room back to the field.
  iconButton: {
    width: 44,
    height: 44,
    marginHorizontal: -8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
