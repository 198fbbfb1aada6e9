import {StyleSheet, View} from 'react-native';

import {colors, spacingTokens, verticalScale} from '@/app/styles';
import {strings} from '@/config/texts/home';
import type {SourceModel} from '@/utils/models';
import ErrorWarning from '@drawings/error.svg';

import {IconButton} from './IconButton';
import {Picture} from './Picture';
import {Text} from './Text';
import {withLoading} from './withLoading';

/** An omitted prop gets its default; a null one isn't shown. */
interface ErrorViewProps {
  title?: string | null;
  description?: string | null;
  asset?: SourceModel | null;
  /** The button's title. The button is only shown when it has an action. */
  acceptText?: string;
  handleError?: (() => void) | null;
}

const ignore = () => {};

const Block = ({
  title = strings.ERROR_TITLE(),
  description,
  asset = ErrorWarning,
  acceptText = strings.TRY_AGAIN(),
  handleError = ignore,
}: ErrorViewProps) => (
  <View style={styles.block}>
    <Picture resizeMode="contain" source={asset} style={styles.picture} />
    {!!title && (
      <Text center mHeading textProps={{role: 'heading'}}>
        {title}
      </Text>
    )}
    {!!description && (
      <Text center grey300 xsBody>
        {description}
      </Text>
    )}
    {handleError && <IconButton borderless onPress={() => handleError()} secondary title={acceptText} />}
  </View>
);

/** Replaces a screen's content that failed to load, or an empty list. */
export const ErrorView = withLoading(({loading}: {loading?: boolean | null}) => loading)(Block);

const styles = StyleSheet.create({
  block: {
    // Not `flex`, which would let a scrolling page squeeze the content until it overlaps what is above.
    flexGrow: 0.8,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacingTokens.SPACING_SM,
    paddingHorizontal: spacingTokens.SPACING_LG,
    backgroundColor: colors.white,
  },
  picture: {width: verticalScale(150), height: verticalScale(150)},
});
