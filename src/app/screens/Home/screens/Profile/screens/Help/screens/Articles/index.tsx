import {useRef} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent, ScrollView} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {ErrorView} from '@/app/components/ErrorView';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import help from '@/store/help/actions';
import {getProblemMessage} from '@/utils/errors';

import {HelpPage} from '../../components/HelpPage';

import {ArticleList} from './ArticleList';
import {shouldRenderHTML} from './html';

/** The articles of one topic. Whoever opens the screen has started to load them. */
const HelpArticles = () => {
  const dispatch = useDispatch();
  const articles = useSelector(state => state.help.articles);
  const isLoading = useSelector(state => state.help.articlesLoading);
  const category = useSelector(state => state.help.currentCategory);
  const error = useSelector(state => state.help.articlesError);
  const page = useRef<ScrollView>(null);
  const offset = useRef(0);

  const handleScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };

  const handleRetry = () => {
    if (category) void dispatch(help.getArticles(category.id));
  };

  return (
    <HelpPage onScroll={handleScroll} ref={page} showsArticles>
      {error ? (
        <ErrorView description={getProblemMessage(error)} handleError={handleRetry} />
      ) : (
        <>
          <CustomText bold textProps={{role: 'heading'}}>
            {category?.name}
          </CustomText>
          <ArticleList
            articles={articles}
            isPlain={!shouldRenderHTML(category?.name)}
            isLoading={isLoading}
            onPress={article => dispatch(help.updateArticles(article))}
            onScrollBy={distance => page.current?.scrollTo({y: offset.current + distance})}
          />
        </>
      )}
    </HelpPage>
  );
};

export default HelpArticles;
