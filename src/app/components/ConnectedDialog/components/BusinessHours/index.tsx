import {StyleSheet, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {CustomText} from '@/app/components/CustomText';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {getDeliveryType} from '@/store/delivery/methods';
import type {BusinessHoursContent} from '@/store/dialog/catalogue/stores';
import ClosedStore from '@drawings/ic_local_cerrado.svg';

import type {DialogProps} from '../../types';

import {BusinessHoursList} from './BusinessHoursList';
import {strings} from './texts';

const getTitle = ({futureOrder, selectedStore}: BusinessHoursContent) => {
  if (futureOrder) return strings.FUTURE_ORDER();
  return selectedStore?.pickUpOpen && selectedStore.deliveryOpen
    ? strings.ONLY_DELIVERY_TITLE()
    : strings.CLOSED_STORE();
};

const Details = ({schedules, futureOrder, deliveryType, selectedStore}: BusinessHoursContent) => {
  if (selectedStore?.deliveryOpen && !futureOrder) {
    return (
      <View style={styles.frame}>
        <Text center xsBodyBold>
          {strings.ONLY_DELIVERY_MESSAGE()}
        </Text>
      </View>
    );
  }
  if (!deliveryType) return null;
  return (
    <>
      <Text center>{strings.ONLY_DELIVERY_SUBTITLE()}</Text>
      <Text center xsBodyBold>
        {getDeliveryType(deliveryType)}
      </Text>
      <BusinessHoursList data={schedules} />
    </>
  );
};

/** Says that the store can't take the order as chosen, and when it can. */
const BusinessHours = ({
  visible,
  dialogContent,
  onCloseDialog,
}: Pick<DialogProps<BusinessHoursContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => (
  <CustomDialog
    acceptTitle={strings.ACCEPT()}
    accessibilityLabel={getTitle(dialogContent)}
    closeOnOverlayPress
    onAcceptDialog={onCloseDialog}
    onRequestClose={() => onCloseDialog()}
    singleAction
    visible={visible}
  >
    <ClosedStore size={120} />
    <CustomText center textProps={{role: 'heading'}} title>
      {getTitle(dialogContent)}
    </CustomText>
    <Details {...dialogContent} />
  </CustomDialog>
);

const styles = StyleSheet.create({
  frame: {padding: spacingTokens.SPACING_SM, borderWidth: 1, borderRadius: 8, borderColor: colors.grey100},
});

export default BusinessHours;
