import {createContext, use} from 'react';
import {View, type ViewProps} from 'react-native';
import {type EdgeInsets, SafeAreaInsetsContext} from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = {top: 0, right: 0, bottom: 0, left: 0};

/** Whether a parent applies the bottom inset. A layer over the whole window is no part of that parent, and resets it. */
export const BottomApplied = createContext(false);

/** The safe-area insets that no parent has applied yet. */
export const useInsets = (): EdgeInsets => {
  const insets = use(SafeAreaInsetsContext) ?? NO_INSETS;
  return use(BottomApplied) ? {...insets, bottom: 0} : insets;
};

/** Keeps its content clear of the home indicator or navigation bar. Unlike `SafeAreaView`, it pads only once when nested. */
export const BottomInset = ({style, children, ...props}: ViewProps) => {
  const {bottom} = useInsets();

  return (
    <View {...props} style={[style, bottom > 0 && {paddingBottom: bottom}]}>
      <BottomApplied value>{children}</BottomApplied>
    </View>
  );
};
