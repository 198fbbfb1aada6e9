import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';

export interface ConfirmBarProps {
  title: string;
  /** Why the choice can't be confirmed yet. */
  error?: string;
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

export const ConfirmBar = ({error, ...button}: ConfirmBarProps) => (
  <View style={styles.bar}>
    <Announcement>{error}</Announcement>
    {Boolean(error) && (
      <Text center error500 textProps={{role: 'alert'}} xxsBody>
        {error}
      </Text>
    )}
    <IconButton large primary {...button} style={styles.button} />
  </View>
);

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {gap: SPACING_XS, paddingHorizontal: SPACING_MD, paddingVertical: SPACING_SM},
  button: {width: '100%'},
});
