import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {BottomInset} from '@/app/components/BottomInset';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';

import {WheelPicker} from '.';

interface Props {
  visible: boolean;
  /** The name of the sheet and its wheel. */
  accessibilityLabel: string;
  title?: string;
  options: readonly string[];
  initialIndex?: number;
  cancelTitle: string;
  confirmTitle: string;
  onCancel: () => void;
  /** Never called without options: confirming then cancels. */
  onConfirm: (index: number) => void;
}

const Sheet = ({title, options, initialIndex = 0, onCancel, onConfirm, ...texts}: Omit<Props, 'visible'>) => {
  const [index, setIndex] = useState(initialIndex);
  const hasOptions = options.length > 0;

  return (
    <BottomInset style={styles.sheet}>
      <View style={styles.buttons}>
        <Touchable onPress={() => onCancel()} style={styles.button}>
          <Text xsBody grey300>
            {texts.cancelTitle}
          </Text>
        </Touchable>
        <Touchable onPress={() => (hasOptions ? onConfirm(index) : onCancel())} style={styles.button}>
          <Text xsBodyBold basil500>
            {texts.confirmTitle}
          </Text>
        </Touchable>
      </View>
      <View style={styles.body}>
        {Boolean(title) && (
          <Text center sHeading textProps={{role: 'heading'}}>
            {title}
          </Text>
        )}
        {hasOptions && (
          <WheelPicker
            accessibilityLabel={texts.accessibilityLabel}
            initialIndex={initialIndex}
            onChange={setIndex}
            options={options}
          />
        )}
      </View>
    </BottomInset>
  );
};

/** A wheel at the bottom of the screen, which only its two buttons close. */
export const WheelSheet = ({visible, ...sheet}: Props) => {
  // The content stays while the sheet fades out, but each opening starts from `initialIndex`.
  const [opening, setOpening] = useState({count: 0, visible});
  if (opening.visible !== visible) setOpening({count: opening.count + Number(visible), visible});

  return (
    <BaseModal accessibilityLabel={sheet.accessibilityLabel} containerStyle={styles.overlay} visible={visible}>
      <Sheet {...sheet} key={opening.count} />
    </BaseModal>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  overlay: {alignItems: 'stretch', justifyContent: 'flex-end'},
  sheet: {borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: colors.white},
  buttons: {flexDirection: 'row', justifyContent: 'space-between', borderBottomWidth: 1, borderColor: colors.grey50},
  button: {padding: SPACING_MD},
  body: {gap: SPACING_XS, paddingHorizontal: SPACING_MD, paddingVertical: SPACING_SM},
});
