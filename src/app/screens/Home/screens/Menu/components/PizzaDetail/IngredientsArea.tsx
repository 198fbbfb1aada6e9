import {type ReactNode, useRef} from 'react';
import {type LayoutChangeEvent, StyleSheet, View, type ViewStyle} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {colors} from '@/app/styles';

import {strings} from '../CustomPizza/texts';

interface Props {
  customizable: boolean;
  isOpen: boolean;
  onOpen: () => void;
  /** Receives the area's place in the scrolling content, once the link has opened it. */
  onOpened: (y: number) => void;
  children: ReactNode;
}

/** The link that opens the ingredient lists, and the lists. Single-choice ones are there before: they make the default choices. */
export const IngredientsArea = ({customizable, isOpen, onOpen, onOpened, children}: Props) => {
  const isClosed = !(customizable && isOpen);
  const height = useRef(0);
  const isOpening = useRef(false);

  const open = () => {
    isOpening.current = true;
    onOpen();
  };

  const handleLayout = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    // Only once the lists have their height can the page scroll to them.
    if (isOpening.current && layout.height > height.current) {
      isOpening.current = false;
      onOpened(layout.y);
    }
    height.current = layout.height;
  };

  return (
    <View onLayout={handleLayout}>
      {customizable && !isOpen && (
        <IconButton
          link
          onPress={open}
          rightIconName="arrow-forward-outline"
          style={styles.link}
          textStyle={styles.linkText}
          title={strings.ADD_OR_REMOVE_INGREDIENTS()}
        />
      )}
      <View aria-hidden={isClosed} style={isClosed && styles.closed}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  link: {minHeight: 44, marginHorizontal: 16, marginBottom: 16},
  linkText: {color: colors.oceanGreen},
  // The visibility keeps keyboard focus out in a browser; phones ignore it and don't need it.
  closed: {height: 0, overflow: 'hidden', visibility: 'hidden'} as ViewStyle,
});
