import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {typography} from '@/app/styles';

interface Props {
  title: string;
  subtitle?: string;
}

export const SectionTitle = ({title, subtitle}: Props) => (
  <View>
    <Text center style={styles.title} textProps={{role: 'heading'}}>
      {title}
    </Text>
    {subtitle && (
      <Text center xsBody grey400>
        {subtitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({title: {...typography.dialogTitleFont, lineHeight: 28}});
