import {StyleSheet} from 'react-native';

import {WarningMessage} from '@/app/components/WarningMessage';
import {colors} from '@/app/styles';

const ICON = {name: 'warning-outline', size: 22, color: colors.warning800} as const;

export const DeliveryWarning = ({text}: {text: string}) => (
  <WarningMessage contentStyles={styles.box} iconProps={ICON} message={text} textStyle={styles.text} />
);

const styles = StyleSheet.create({
  box: {
    justifyContent: 'flex-start',
    borderRadius: 8,
    borderColor: colors.warning500,
    backgroundColor: colors.warning50,
  },
  text: {color: colors.warning900},
});
