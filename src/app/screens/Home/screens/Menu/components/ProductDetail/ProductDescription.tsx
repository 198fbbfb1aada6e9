import {StyleSheet} from 'react-native';

import {Text} from '@/app/components/Text';

const textProps = {numberOfLines: 3};

export const ProductDescription = ({text}: {text?: string | null}) =>
  text ? (
    <Text xsBody grey300 style={styles.description} textProps={textProps}>
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  description: {marginTop: 16, marginHorizontal: 16},
});
