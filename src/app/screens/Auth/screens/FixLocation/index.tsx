import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useCurrentPosition} from '@/app/useCurrentPosition';
import {useDispatch} from '@/app/useDispatch';
import {useLatestRequest} from '@/app/useLatestRequest';
import {useSelector} from '@/app/useSelector';
import type {Position} from '@/platform/location';
import auth from '@/store/auth/actions';
import delivery from '@/store/delivery/actions';
import type {DeliveryDetails} from '@/store/delivery/types';
import {type Address, getAddressText} from '@/utils/addresses';

import {FixLocationView} from './FixLocationView';

/** Shows on a map where the address that is being entered lies, so that the customer can correct it. */
const FixLocation = ({navigation}: ScreenProps<'FixLocation'>) => {
  const dispatch = useDispatch();
  const address = useSelector(state => state.auth.temporaryAddress ?? state.auth.activeAddress);
  const [selectedAddress, setSelectedAddress] = useState(address);
  const selectedText = selectedAddress.textAddress ?? getAddressText(selectedAddress);
  const [input, setInput] = useState(selectedText);
  const lookUp = useLatestRequest<Position>();

  const applyAddress = (applied: Address) => {
    const textAddress = getAddressText(applied);
    setSelectedAddress({...applied, textAddress});
    setInput(textAddress);
  };

  const [appliedAddress, setAppliedAddress] = useState(address);
  if (address !== appliedAddress) {
    setAppliedAddress(address);
    applyAddress(address);
  }

  const moveTo = (position: Position, details?: DeliveryDetails) =>
    lookUp.start(position, async isWanted => {
      const found = await dispatch(delivery.getAddressByLocation(position, {isWanted}));
      if (found) dispatch(auth.setTemporaryAddress({...found, ...details}));
    });
  const location = useCurrentPosition(position => moveTo(position));

  /** Only corrects where the house is, so its flat and the note for the courier stay. */
  const movePin = (position: Position) => {
    const {apartmentDetails, dispatchNote} = selectedAddress;
    return moveTo(position, {apartmentDetails, dispatchNote});
  };

  /** What the customer does last counts, whatever is still on its way. */
  const instead =
    <Value,>(handler: (value: Value) => unknown) =>
    (value: Value) => {
      location.cancel();
      lookUp.cancel();
      handler(value);
    };

  const handleContinue = () => {
    dispatch(auth.setLoginAddress(selectedAddress));
    dispatch(auth.setTemporaryAddress(selectedAddress));
    navigation.navigate('EditAddress', {address: selectedAddress});
  };

  return (
    <FixLocationView
      // The button confirms the selected address, which a text that was only typed isn't.
      canContinue={input !== '' && input === selectedText}
      input={input}
      isLocating={location.isLocating}
      onAddressChange={instead(applyAddress)}
      onChangeText={instead(setInput)}
      onContinue={handleContinue}
      onGetLocalPosition={location.locate}
      onPinMoved={instead(movePin)}
      pendingPin={lookUp.pending}
      place={selectedAddress}
    />
  );
};

export default FixLocation;
