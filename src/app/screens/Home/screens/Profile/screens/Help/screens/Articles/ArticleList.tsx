import {Fragment} from 'react';
import {View} from 'react-native';

import {Loader} from '@/app/components/Loader';
import {Separator} from '@/app/components/Separator';
import type {HelpArticle} from '@/store/help/types';

import {HelpArticleItem} from './HelpArticleItem';

interface Props {
  articles: readonly HelpArticle[];
  isPlain: boolean;
  isLoading: boolean;
  onPress: (article: HelpArticle) => void;
  onScrollBy: (distance: number) => void;
}

/** A topic's articles, of which one at a time is open. */
export const ArticleList = ({articles, isLoading, onPress, ...item}: Props) =>
  isLoading ? (
    <Loader />
  ) : (
    <View>
      {articles.map((article, index) => (
        <Fragment key={article.id}>
          {index > 0 && <Separator />}
          <HelpArticleItem {...item} article={article} onPress={() => onPress(article)} />
        </Fragment>
      ))}
    </View>
  );
