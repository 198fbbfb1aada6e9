import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import type {CompanyValues} from '@/store/auth/types';
import type {ApiResponse, Thunk} from '@/store/types';

import {CompanyFormView, type Status} from './CompanyFormView';

/** Adds, edits or deletes an invoicing company, as a screen or in the checkout's modal. */
const CompanyForm = ({params: {company}}: Pick<ScreenProps<'CompanyForm'>, 'params'>) => {
  const dispatch = useDispatch();
  const hasMainCompany = useSelector(({auth}) => Boolean(auth.currentUser?.company));
  const [status, setStatus] = useState<Status>('idle');

  const send = useOneAtATime(async (running: Status, change: Thunk<Promise<ApiResponse>>) => {
    setStatus(running);
    const {ok} = await dispatch(change);
    // After a success the buttons stay locked while the form slides away.
    if (!ok) setStatus('idle');
  });

  const save = (values: CompanyValues) =>
    send('saving', company ? auth.editCompany({...values, id: company.id}) : auth.createCompany(values));

  return (
    <CompanyFormView
      company={company}
      hasMainCompany={hasMainCompany}
      onDelete={id => send('deleting', auth.deleteCompany(id))}
      onSave={save}
      status={status}
    />
  );
};

export default CompanyForm;
