import {StyleSheet, View} from 'react-native';

import {AddressAutocomplete} from '@/app/components/AddressAutocomplete';
import {AlertText} from '@/app/components/AlertText';
import {CustomMap} from '@/app/components/CustomMap';
import {InfoMessage} from '@/app/components/InfoMessage';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {strings as address} from '@/app/screens/Home/screens/EditAddress/texts';
import {spacingTokens} from '@/app/styles';
import {isAvailableMovePinInMapInThisCountrys as canMovePin} from '@/config/country';
import {strings as app} from '@/config/texts/app';
import type {Position} from '@/platform/location';
import type {Address} from '@/utils/addresses';
import type {Point} from '@/utils/maps';

import {strings} from './texts';

interface Props {
  input: string;
  canContinue: boolean;
  place: Point;
  /** A position whose address is being looked up. The pin waits there, and returns if none is found. */
  pendingPin: Position | null;
  isLocating: boolean;
  onChangeText: (text: string) => void;
  onAddressChange: (place: Address) => void;
  onGetLocalPosition: () => void;
  onPinMoved: (position: Position) => void;
  onContinue: () => void;
}

export const FixLocationView = (props: Props) => {
  const {input, canContinue, place, pendingPin, isLocating, onChangeText} = props;
  return (
    <KeyboardAwareScreen
      buttonDisabled={!canContinue}
      buttonStyle={styles.button}
      buttonTitle={strings.USE_DIRECTION()}
      loading={Boolean(pendingPin)}
      onSubmit={props.onContinue}
      primaryBtn
      showButton
      style={styles.screen}
    >
      {canMovePin && (
        <ScreenTitle grey500 style={styles.heading}>
          {strings.TELL_US_YOUR_ADDRESS()}
        </ScreenTitle>
      )}
      <AddressAutocomplete
        clearTextInput={() => onChangeText('')}
        fill
        loading={isLocating}
        onCurrentLocation={props.onGetLocalPosition}
        onPress={props.onAddressChange}
        placeholder={app.ADDRESS_PLACEHOLDER()}
        textInputProps={{value: input, onChangeText}}
      >
        <View style={styles.content}>
          {canMovePin && <InfoMessage message={strings.FIX_DIRECTION()} />}
          <CustomMap onPinMoved={props.onPinMoved} pin={pendingPin} place={place} />
        </View>
      </AddressAutocomplete>
      <AlertText center error500 style={styles.obstacle} xxsBody>
        {canContinue ? undefined : address.PICK_ADDRESS()}
      </AlertText>
    </KeyboardAwareScreen>
  );
};

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  screen: {paddingTop: 0},
  heading: {marginBottom: SPACING_XS},
  content: {flex: 1, gap: SPACING_SM, marginTop: SPACING_SM},
  obstacle: {marginTop: SPACING_SM},
  button: {marginTop: SPACING_SM},
});
