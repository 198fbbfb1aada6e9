import {type ReactNode, useRef} from 'react';
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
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

/** The link that opens the ingredient lists, and the lists. Closed ones stay mounted: they make the default choices. */
export const IngredientsArea = ({customizable, isOpen, onOpen, onOpened, children}: Props) => {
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
      {customizable && (
        <Collapsible collapsed={isOpen} isInstant shouldAnimate={false}>
          <IconButton
            link
            onPress={open}
            rightIconName="arrow-forward-outline"
            style={styles.link}
            textStyle={styles.linkText}
            title={strings.ADD_OR_REMOVE_INGREDIENTS()}
          />
        </Collapsible>
      )}
      <Collapsible collapsed={!(customizable && isOpen)} isInstant shouldAnimate={false}>
        {children}
      </Collapsible>
    </View>
  );
};

const styles = StyleSheet.create({
  link: {minHeight: 44, marginHorizontal: 16, marginBottom: 16},
  linkText: {color: colors.oceanGreen},
});
