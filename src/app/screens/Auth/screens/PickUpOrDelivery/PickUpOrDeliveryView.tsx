import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {AlertText} from '@/app/components/AlertText';
import {BottomInset, useInsets} from '@/app/components/BottomInset';
import {strings as stores} from '@/app/components/DispatchMethods/texts';
import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {colors, spacingTokens} from '@/app/styles';
import {IS_SMALL_DEVICE} from '@/config/device';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';

import {strings} from './texts';

interface Props {
  orderLocation?: string | null;
  gotoModifyLocation: () => void;
  /** What serves the address. */
  children: ReactNode;
  /** Without it there is no button. */
  onConfirm?: () => void;
  disabledBtn: boolean;
  isConfirming: boolean;
  isTimeMissing: boolean;
}

export const PickUpOrDeliveryView = ({orderLocation, gotoModifyLocation, children, onConfirm, ...state}: Props) => (
  <BottomInset style={[styles.screen, {paddingTop: useInsets().top}]}>
    <KeyboardAwareScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <ScreenTitle lHeading>{strings.PICK_UP_OR_DELIVERY()}</ScreenTitle>
      <View style={styles.location}>
        <Icon color={colors.basil500} name="location-outline" size={22} />
        <Text style={styles.address} textProps={{numberOfLines: 1}}>
          {orderLocation}
        </Text>
      </View>
      <TextLink onPress={gotoModifyLocation} title={strings.MODIFY_LOCATION()} />
      <View style={styles.body}>{children}</View>
    </KeyboardAwareScrollView>
    {onConfirm && (
      <View style={styles.footer}>
        <AlertText center xxsBody error700>
          {state.isTimeMissing ? stores.PICK_TIME() : undefined}
        </AlertText>
        <IconButton
          large
          primary
          uppercase
          disabled={state.disabledBtn}
          loading={state.isConfirming}
          onPress={() => onConfirm()}
          title={strings.CONFIRM_AND_CONTINUE()}
        />
      </View>
    )}
  </BottomInset>
);

const {SPACING_XXS, SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {flexGrow: 1, padding: SPACING_MD, paddingTop: IS_SMALL_DEVICE ? 5 : 40},
  location: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_XXS,
    marginVertical: SPACING_XS,
  },
  address: {flexShrink: 1},
  body: {flexGrow: 1, marginTop: IS_SMALL_DEVICE ? 20 : 50},
  footer: {gap: SPACING_XS, padding: SPACING_MD, paddingTop: SPACING_XS},
});
