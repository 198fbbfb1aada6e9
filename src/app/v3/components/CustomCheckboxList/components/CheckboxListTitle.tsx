import {memo, useEffect, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {CustomText} from '@/app/components/CustomText';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {fadeAnimation} from '@/app/components/animations';
import {colors, typography} from '@/app/styles';

interface Props {
  text: string;
  /** Set while the list is invalid. */
  error?: string;
}

/** An error shows at once, and stays until it has faded out. */
const useFadingError = (error?: string) => {
  const [opacity] = useState(() => new Animated.Value(1));
  const [shownError, setShownError] = useState(error);
  if (error && error !== shownError) setShownError(error);

  const isFading = !error && !!shownError;
  useEffect(() => {
    if (!isFading) return undefined;
    fadeAnimation(opacity).start(({finished}) => finished && setShownError(undefined));
    // Also stops the animation.
    return () => opacity.setValue(1);
  }, [isFading, opacity]);

  return {shownError, opacity};
};

export const CheckboxListTitle = memo(function CheckboxListTitle({text, error}: Props) {
  const {shownError, opacity} = useFadingError(error);

  const renderError = () =>
    shownError ? (
      <Animated.View role="alert" style={[styles.error, {opacity}]}>
        <Announcement>{shownError}</Announcement>
        <CustomText error>{shownError}</CustomText>
      </Animated.View>
    ) : null;

  return (
    <Separator rightComponent={renderError} style={styles.separator} text={text} textStyle={styles.separatorText} />
  );
});

export const CheckboxListTagTitle = memo(function CheckboxListTagTitle({text, error, tag}: Props & {tag?: string}) {
  const hasError = Boolean(useFadingError(error).shownError);

  return (
    <View style={styles.line}>
      <Text sHeading grey500 style={styles.title} textProps={{role: 'heading'}}>
        {text}
      </Text>
      {!!tag && (
        <View style={[styles.tag, hasError && styles.errorTag]}>
          <Text xxsBody grey300 error500={hasError}>
            {tag}
          </Text>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  separator: {margin: 5, marginBottom: 20, paddingHorizontal: 7},
  separatorText: typography.orderBuilderCategory,
  error: {marginTop: 2, marginLeft: 10},
  line: {flexDirection: 'row', alignItems: 'center', columnGap: 10},
  title: {flex: 1},
  tag: {paddingHorizontal: 6, paddingVertical: 3, borderRadius: 100, backgroundColor: colors.grey50},
  errorTag: {backgroundColor: colors.error50},
});
