import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {colors} from '@/app/styles';
import MaintenanceDrawing from '@drawings/maintenance.svg';

import {strings} from './texts';

/** Shown while the back end is down for maintenance. It has no way out of its own. */
const Maintenance = () => (
  <View style={styles.screen}>
    <MaintenanceDrawing height={170} width={265} />
    <CustomText bold center style={styles.title} textProps={{role: 'heading'}} title>
      {strings.TITLE()}
    </CustomText>
    <CustomText center subtitle>
      {strings.SUBTITLE()}
    </CustomText>
  </View>
);

export default Maintenance;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    gap: 16,
    backgroundColor: colors.white,
  },
  title: {marginTop: 8},
});
