import {StyleSheet, View} from 'react-native';

import {AlertText} from '@/app/components/AlertText';
import {IconButton} from '@/app/components/IconButton';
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
    <AlertText center error500 xxsBody>
      {error}
    </AlertText>
    <IconButton large primary {...button} style={styles.button} />
  </View>
);

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {gap: SPACING_XS, paddingHorizontal: SPACING_MD, paddingVertical: SPACING_SM},
  button: {width: '100%'},
});
