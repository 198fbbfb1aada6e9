import {StyleSheet, View} from 'react-native';

import {CustomTextInput} from '@/app/components/CustomTextInput';
import {ResultsList} from '@/app/components/ResultsList';
import {colors, spacingTokens, verticalScale} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import help from '@/store/help/actions';
import SearchIcon from '@drawings/ic_forget.svg';

import {strings} from './texts';
import {useHelpSearch} from './useHelpSearch';

interface Props {
  /** The articles screen shows its own loader, except while it retries. */
  showsArticles?: boolean;
}

/** Finds articles in every topic. The results float over what follows. */
export const HelpSearch = ({showsArticles = false}: Props) => {
  const dispatch = useDispatch();
  const results = useSelector(state => state.help.searchResults);
  const showResults = useSelector(state => state.help.showResults);
  const hasError = useSelector(({help}) =>
    Boolean(help.sectionsError || help.categoriesError || (showsArticles && help.articlesError)),
  );
  const isLoading = useSelector(
    ({help}) => help.searchResultsLoading || (help.articlesLoading && (!showsArticles || Boolean(help.articlesError))),
  );
  const {text, onChangeText, onSelect} = useHelpSearch();
  const areResultsShown = Boolean(text) && results.length > 0 && showResults;

  return (
    <View style={styles.search}>
      <CustomTextInput
        autoCorrect={false}
        editable={!hasError}
        labelIcon={SearchIcon}
        loading={isLoading}
        onChange={onChangeText}
        onDelete={() => onChangeText('')}
        onFocus={() => void dispatch(help.setShowResults(true))}
        placeholder={strings.SEARCH()}
        returnKeyType="search"
        showDelete={Boolean(text) || isLoading}
        style={styles.field}
        value={text}
      />
      {areResultsShown && (
        <ResultsList customStyle={styles.results} items={results} loading={isLoading} onPress={onSelect} showIcon />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  search: {zIndex: 1, alignSelf: 'stretch'},
  field: {paddingHorizontal: spacingTokens.SPACING_SM, borderRadius: 8, backgroundColor: colors.white},
  results: {top: verticalScale(55), maxHeight: verticalScale(320)},
});
