import {useEffect, useEffectEvent} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Loader} from '@/app/components/Loader';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {isPickUp, isPointDeliveryType} from '@/store/delivery/methods';
import type {PlaceId} from '@/store/delivery/rules';
import type {DeliveryDetails, DispatchSection, DraftChoice} from '@/store/delivery/types';
import type {Address} from '@/utils/addresses';

import {DeliveryDetailsFields} from './DeliveryDetailsFields';
import {DeliveryWarning} from './DeliveryWarning';
import {NoStores} from './NoStores';
import {ScheduleDeliverySelector, type SchedulingProps} from './ScheduleDeliverySelector';
import {StoreOptionList} from './StoreOptionList';
import {strings} from './texts';
import {useDispatchChoice} from './useDispatchChoice';

interface SectionProps extends SchedulingProps {
  /** The choice is made again for new `items`, so they must be memoised. */
  selectedSection: DispatchSection;
  /** The address is precise enough to deliver to. */
  isDeliveryAddress?: boolean;
  /** No store delivers to the address. */
  isDeliveryDisabled?: boolean;
  /** The store or point to preselect. */
  selectedPointId?: PlaceId;
  details: DeliveryDetails;
  /** A signed-in customer can save an address that has no `id` yet. */
  isLogged?: boolean;
  selectedAddress?: Address;
  orderCoordinates?: Pick<Address, 'latitude' | 'longitude'>;
  onChangeStore: (choice: DraftChoice) => void;
  onDeliveryDetailsChange: (changes: DeliveryDetails) => void;
  style?: StyleProp<ViewStyle>;
}

interface Props extends Omit<SectionProps, 'selectedSection'> {
  /** Absent when nothing was found for the address, or when the search for this tab has failed. */
  selectedSection?: DispatchSection;
  /** All open sections of the address. */
  dispatchMethods?: readonly DispatchSection[];
  loading?: boolean;
  /** Lets the customer try another address when nothing serves this one. */
  clearTextInput?: () => void;
}

const Section = ({
  selectedSection,
  isDeliveryAddress,
  isDeliveryDisabled,
  selectedPointId,
  details,
  isLogged,
  selectedAddress,
  orderCoordinates,
  onChangeStore,
  onDeliveryDetailsChange,
  onScheduledTime,
  setShowError,
  style,
}: SectionProps) => {
  // Otherwise a second address of the same kind might be saved.
  const knowsAddresses = useSelector(({auth}) => !auth.addressesError);
  const timeOption = useSelector(({delivery}) => delivery.typeDeliveryTime);
  const {places, choice, choose} = useDispatchChoice(selectedSection, selectedPointId, onChangeStore);

  const clearError = useEffectEvent(() => setShowError?.(false));
  useEffect(() => {
    clearError();
  }, [timeOption]);

  const isPickUpSection = isPickUp(selectedSection.title);
  const scheduling = {onScheduledTime, setShowError};

  return (
    <View style={[styles.section, style]}>
      {(isDeliveryDisabled || (!isPickUpSection && !isDeliveryAddress)) && (
        <DeliveryWarning text={isDeliveryDisabled ? strings.DELIVERY_DISABLED_MESSAGE() : strings.DELIVERY_WARNING()} />
      )}
      {isPickUpSection && (
        <StoreOptionList
          {...scheduling}
          onPress={choose}
          orderCoordinates={orderCoordinates}
          places={places}
          selected={choice}
        />
      )}
      {isPointDeliveryType(choice.type) && (
        <View style={styles.instructions}>
          {Boolean(choice.store?.deliveryInstructions) && <Text xxsBody>{choice.store?.deliveryInstructions}</Text>}
          <Text xxsBodyBold>{strings.ID_TO_PICK_UP()}</Text>
        </View>
      )}
      {!isPickUpSection && isDeliveryAddress && (
        <>
          <ScheduleDeliverySelector {...scheduling} choice={choice} />
          <DeliveryDetailsFields
            canSave={Boolean(isLogged && knowsAddresses && !selectedAddress?.id)}
            details={details}
            onChange={onDeliveryDetailsChange}
          />
        </>
      )}
    </View>
  );
};

/** What an address screen offers under one tab: home delivery with its time and details, or the pick-up places. */
export const DispatchMethods = ({dispatchMethods, selectedSection, loading, clearTextInput, ...section}: Props) => {
  if (loading) {
    return (
      <View style={styles.loader}>
        <Loader />
      </View>
    );
  }
  if (selectedSection && dispatchMethods?.length) return <Section {...section} selectedSection={selectedSection} />;
  return <NoStores address={section.selectedAddress} onOtherAddress={clearTextInput} />;
};

const {SPACING_XXS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_MD},
  // The loader takes its height from the parent, which a scroll view doesn't give it.
  loader: {height: 200},
  instructions: {gap: SPACING_XXS, padding: SPACING_SM, borderWidth: 1, borderRadius: 8, borderColor: colors.grey100},
});
