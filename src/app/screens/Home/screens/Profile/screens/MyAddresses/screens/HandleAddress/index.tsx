import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';

import {HandleAddressView} from './HandleAddressView';
import {canSave, toForm, toValues} from './form';

/** Adds a saved address, or edits the one that it is opened with. */
const HandleAddress = ({params: {address}}: ScreenProps<'HandleAddress'>) => {
  const dispatch = useDispatch();
  const freeKinds = useSelector(state => state.auth.enabledAddressKinds);
  const loading = useSelector(state => state.auth.currentUserLoading);
  const [form, setForm] = useState(() => toForm(address));
  const enabledKinds = address?.kind ? [...freeKinds, address.kind] : freeKinds;
  // The saved addresses may have loaded only after the kind was chosen.
  const isKindFree = enabledKinds.some(kind => kind === form.kind);

  const handleSubmit = useOneAtATime(() => {
    const values = toValues(form);
    return dispatch(address ? auth.updateAddress({...values, id: address.id}) : auth.createAddress(values));
  });

  return (
    <HandleAddressView
      disabled={!isKindFree || !canSave(form, address)}
      enabledKinds={enabledKinds}
      form={form}
      loading={loading}
      onChange={changes => setForm(current => ({...current, ...changes}))}
      onSubmit={handleSubmit}
    />
  );
};

export default HandleAddress;
