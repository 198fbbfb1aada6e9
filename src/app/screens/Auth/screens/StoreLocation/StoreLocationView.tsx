import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {BottomInset} from '@/app/components/BottomInset';
import {CustomButton} from '@/app/components/CustomButton';
import {CustomMap} from '@/app/components/CustomMap';
import {CustomText} from '@/app/components/CustomText';
import {EstimatedDeliveryTime} from '@/app/components/EstimatedDeliveryTime';
import {colors, spacingTokens} from '@/app/styles';
import type {Point} from '@/utils/maps';

import {strings} from './texts';

interface Props {
  storeName: string;
  address?: string | null;
  /** Minutes. */
  waitTime?: number | null;
  /** Without one there is no map. */
  coordinate?: Point;
  onHowToArrive: () => void;
}

export const StoreLocationView = ({storeName, address, waitTime, coordinate, onHowToArrive}: Props) => (
  <BottomInset style={styles.screen}>
    <View style={styles.store}>
      <Announcement namesScreen>{storeName}</Announcement>
      <CustomText center textProps={{role: 'heading'}} title>
        {storeName}
      </CustomText>
      <CustomText center>{address}</CustomText>
      {!!waitTime && <EstimatedDeliveryTime estimatedTime={waitTime} />}
    </View>
    {coordinate && <CustomMap place={coordinate} />}
    <CustomButton
      bold
      borderless
      center
      onPress={onHowToArrive}
      style={styles.button}
      title={strings.HOW_TO_ARRIVE()}
    />
  </BottomInset>
);

const {SPACING_XXS, SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, paddingHorizontal: SPACING_MD, backgroundColor: colors.white},
  store: {alignItems: 'center', gap: SPACING_XXS, paddingBottom: SPACING_MD},
  button: {minHeight: 48, justifyContent: 'center', marginVertical: SPACING_XS},
});
