import {useCallback} from 'react';

import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import help from '@/store/help/actions';

import {HelpPage} from '../../components/HelpPage';

import {CategoryList} from './CategoryList';

/** The help centre's start page: a search, and the topics. */
const HelpCategories = () => {
  const dispatch = useDispatch();
  const categories = useSelector(state => state.help.categories);
  const isLoading = useSelector(({help}) => help.categoriesLoading || help.sectionsLoading);
  const error = useSelector(({help}) => help.categoriesError ?? help.sectionsError);

  const load = useCallback(() => {
    void dispatch(help.getSections());
    void dispatch(help.getCategories());
  }, [dispatch]);

  useBeforePaintEffect(load, [load]);

  return (
    <LoadingWrapper loading={isLoading}>
      <HelpPage>
        <CategoryList
          categories={categories}
          error={error}
          onRetry={load}
          onSelect={category => dispatch(help.selectCategory(category))}
        />
      </HelpPage>
    </LoadingWrapper>
  );
};

export default HelpCategories;
