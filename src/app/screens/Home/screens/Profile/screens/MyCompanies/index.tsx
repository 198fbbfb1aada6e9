import {useEffect, useState} from 'react';

import {lazyComponent} from '@/app/components/lazyComponent';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import type {Company} from '@/store/auth/types';

import {MyCompaniesView} from './MyCompaniesView';
import {strings} from './texts';

const CompanyForm = lazyComponent(() => import('@/app/screens/Home/screens/CompanyForm'));

const CompanyList = ({isOpening = false}: {isOpening?: boolean}) => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation<'Modal'>();
  const companies = useSelector(state => state.auth.companies);
  const loading = useSelector(state => state.auth.companiesLoading);
  const error = useSelector(state => state.auth.companiesError);

  const openForm = (company?: Company) => {
    if (!navigation.getParam('wrapperModalProps')) return navigation.navigate('CompanyForm', {company});

    // In the checkout's modal, the form and the list take each other's place.
    const title = strings.CHOOSE_ANOTHER_OPTION();
    const onGoBack = () =>
      navigation.setParams({content: <CompanyList />, wrapperModalProps: {title, shouldShowClose: true}});
    return navigation.setParams({
      content: <CompanyForm params={{company}} />,
      wrapperModalProps: {title, shouldShowGoBack: true, onGoBack},
    });
  };

  return (
    <MyCompaniesView
      companies={companies}
      error={error}
      loading={loading || isOpening}
      onOpenForm={openForm}
      onRetry={() => void dispatch(auth.getCompanies())}
    />
  );
};

/** The customer's invoicing companies, as a screen or in the checkout's modal. */
const MyCompanies = () => {
  const dispatch = useDispatch();
  // The first frame comes before the request, and must not show an empty list.
  const [isOpening, setOpening] = useState(true);

  useEffect(() => {
    void dispatch(auth.getCompanies()).then(() => setOpening(false));
    CompanyForm.preload();
  }, [dispatch]);

  return <CompanyList isOpening={isOpening} />;
};

export default MyCompanies;
