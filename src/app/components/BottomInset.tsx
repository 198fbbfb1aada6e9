import {use, useMemo} from 'react';
import {View, type ViewProps} from 'react-native';
import {type EdgeInsets, SafeAreaInsetsContext} from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = {top: 0, right: 0, bottom: 0, left: 0};

/** The safe-area insets that no parent has applied yet. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? NO_INSETS;

/** Keeps its content clear of the home indicator or navigation bar. Unlike `SafeAreaView`, it pads only once when nested. */
export const BottomInset = ({style, children, ...props}: ViewProps) => {
  const insets = useInsets();
  const remaining = useMemo(() => ({...insets, bottom: 0}), [insets]);

  return (
    <View {...props} style={[style, insets.bottom > 0 && {paddingBottom: insets.bottom}]}>
      <SafeAreaInsetsContext value={remaining}>{children}</SafeAreaInsetsContext>
    </View>
  );
};
