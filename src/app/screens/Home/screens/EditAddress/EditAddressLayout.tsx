import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {AddressAutocomplete} from '@/app/components/AddressAutocomplete';
import {ROW_HEIGHT} from '@/app/components/AddressAutocomplete/rows';
import {useInsets} from '@/app/components/BottomInset';
import {CloseBackButton} from '@/app/components/HeaderButtons';
import {InfoMessage} from '@/app/components/InfoMessage';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {spacingTokens} from '@/app/styles';
import {isAvailableMovePinInMapInThisCountrys as hasMapStep} from '@/config/country';
import {strings as app} from '@/config/texts/app';
import {isDelivery} from '@/store/delivery/methods';
import type {DispatchMethodTab} from '@/store/delivery/tabs';
import type {DispatchTab} from '@/store/delivery/types';

import {ConfirmBar, type ConfirmBarProps} from './ConfirmBar';
import {DispatchMethodTabs} from './DispatchMethodTabs';
import type {AddressForm} from './form';
import {strings} from './texts';
import type {FormHandlers} from './useAddressForm';

/** Shows the first places that are found above the keyboard, also on a small phone. */
const ROOM_UNDER_FIELD = 3 * ROW_HEIGHT;

interface AddressOnMapProps {
  text: string;
  /** The order goes there. Otherwise it is picked up nearby. */
  isDestination: boolean;
  onChange: () => void;
}

/** Replaces the search field where the address is confirmed on the map. */
const AddressOnMap = ({text, isDestination, onChange}: AddressOnMapProps) => (
  <View>
    {isDestination && (
      <Text center xsBody>
        {strings.ORDER_WILL_SENT_TO?.()}
      </Text>
    )}
    <Text center xsBodyBold>
      {text}
    </Text>
    <TextLink onPress={onChange} title={strings.ISNT_CORRECT_ADDRESS?.() ?? ''} />
  </View>
);

interface Props {
  form: AddressForm;
  handlers: FormHandlers;
  isLocating: boolean;
  tabs: DispatchMethodTab[];
  activeTab: DispatchTab;
  onTabPress: (tab: DispatchTab) => void;
  onClose: () => void;
  /** Without it there is no confirm bar. */
  confirm?: ConfirmBarProps;
  /** Rendered below the search field. */
  children: ReactNode;
}

export const EditAddressLayout = ({
  form: {address, mode, displayList},
  handlers,
  isLocating,
  tabs,
  activeTab,
  onTabPress,
  onClose,
  confirm,
  children,
}: Props) => {
  const {onChangeText, onFocus, onBlur} = handlers;
  const text = (!address.storeId && address.textAddress) || '';
  const isOnMap = hasMapStep && text !== '' && mode === 'stores' && !displayList;
  // The row for the current location stays above the suggestions, so that they don't move when the field is left.
  const isSuggesting = mode === 'suggestions';

  return (
    <>
      <View style={[styles.top, {marginTop: useInsets().top}]}>
        <CloseBackButton labelVisible={false} onClose={onClose} />
      </View>
      <KeyboardAwareScreen
        bottomFixedComponent={confirm && <ConfirmBar {...confirm} />}
        customStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        roomUnderField={ROOM_UNDER_FIELD}
        scrollable
      >
        {/* What is being confirmed mustn't change meanwhile. */}
        <View pointerEvents={confirm?.loading ? 'none' : 'auto'} style={styles.form}>
          <ScreenTitle>{strings.TELL_US_YOUR_ADDRESS()}</ScreenTitle>
          <DispatchMethodTabs activeTab={activeTab} onPress={onTabPress} tabs={tabs} />
          {hasMapStep && mode !== 'stores' && <InfoMessage message={strings.HELP_MESSAGE_FOR_ADDRESS?.() ?? ''} />}
          {isOnMap && <AddressOnMap isDestination={isDelivery(activeTab)} onChange={handlers.onReplace} text={text} />}
          <AddressAutocomplete
            clearTextInput={() => onChangeText('')}
            displayList={displayList || isSuggesting}
            hideTextInput={isOnMap}
            loading={isLocating}
            onCurrentLocation={handlers.onGetLocalPosition}
            onPress={handlers.onAddressSelected}
            placeholder={isDelivery(activeTab) ? app.DELIVERY_PLACEHOLDER() : app.PICKUP_PLACEHOLDER()}
            textInputProps={{value: text, onChangeText, onFocus, onBlur}}
          >
            <View style={[styles.below, isSuggesting && styles.belowRow]}>{children}</View>
          </AddressAutocomplete>
        </View>
      </KeyboardAwareScreen>
    </>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  top: {height: MIN_TOUCH_SIZE, alignItems: 'flex-end', paddingHorizontal: SPACING_XS},
  content: {justifyContent: 'flex-start', padding: SPACING_MD, paddingTop: 0},
  form: {flexGrow: 1, gap: SPACING_MD},
  below: {flexGrow: 1, marginTop: SPACING_MD},
  belowRow: {marginTop: ROW_HEIGHT},
});
