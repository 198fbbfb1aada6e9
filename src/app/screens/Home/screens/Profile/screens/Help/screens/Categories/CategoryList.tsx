import {StyleSheet} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Separator} from '@/app/components/Separator';
import {Touchable} from '@/app/components/Touchable';
import {withErrorView} from '@/app/components/withErrorView';
import {colors, spacingTokens} from '@/app/styles';
import type {HelpCategory} from '@/store/help/types';
import {getProblemMessage} from '@/utils/errors';

import {strings} from './texts';

interface Props {
  categories: readonly HelpCategory[];
  onSelect: (category: HelpCategory) => void;
}

interface Failure {
  error: unknown;
  onRetry: () => void;
}

/** The help centre's topics. */
export const CategoryList = withErrorView(
  ({error}: Failure) => error,
  ({error, onRetry}) => ({description: getProblemMessage(error), handleError: onRetry}),
)(({categories, onSelect}: Props) => (
  <>
    <Separator text={strings.SECTIONS_TITLE()} />
    {categories.map(category => (
      <Touchable key={category.id} onPress={() => onSelect(category)} style={styles.category}>
        <CustomText bold>{category.name}</CustomText>
      </Touchable>
    ))}
  </>
));

const styles = StyleSheet.create({
  category: {
    padding: spacingTokens.SPACING_MD,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.separator,
  },
});
