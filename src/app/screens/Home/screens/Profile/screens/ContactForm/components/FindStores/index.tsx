import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import delivery from '@/store/delivery/actions';
import type {DraftChoice} from '@/store/delivery/types';
import help from '@/store/help/actions';
import type {Address} from '@/utils/addresses';

import {FindStoresView} from './FindStoresView';

/** Chooses the store that a message to the help desk is about, near the customer's address or another one. */
const FindStores = ({navigation}: ScreenProps<'FindStores'>) => {
  const dispatch = useDispatch();
  const address = useSelector(state => state.auth.activeAddress);
  const stores = useSelector(state => state.delivery.stores);
  const loading = useSelector(state => state.delivery.storesLoading);
  const error = useSelector(state => state.delivery.storesError);
  const [text, setText] = useState(address.textAddress ?? '');
  /** Where the stores are. None from when the text is deleted until a place is chosen. */
  const [place, setPlace] = useState<Address | null>(address);
  const [selected, setSelected] = useState<DraftChoice>({store: null, type: null});

  useBeforePaintEffect(() => {
    if (place) void dispatch(delivery.getStoresList(place.latitude, place.longitude));
  }, [dispatch, place]);

  const changeText = (typed: string) => {
    setText(typed);
    if (!typed) setPlace(null);
  };

  const confirm = () => {
    dispatch(help.setContactFormStore(selected.store));
    navigation.goBack();
  };

  return (
    <FindStoresView
      error={error}
      hasPlace={Boolean(place)}
      loading={loading}
      onChangeText={changeText}
      onChoosePlace={chosen => {
        setText(chosen.address);
        setPlace(chosen);
      }}
      onConfirm={confirm}
      onPress={(store, type) => setSelected({store, type})}
      onRetry={() => setPlace({...place})}
      selected={selected}
      stores={stores}
      text={text}
    />
  );
};

export default FindStores;
