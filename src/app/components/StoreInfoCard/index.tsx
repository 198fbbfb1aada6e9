import {StyleSheet, View} from 'react-native';

import {
  ScheduleDeliverySelector,
  type SchedulingProps,
} from '@/app/components/DispatchMethods/ScheduleDeliverySelector';
import {strings} from '@/app/components/DispatchMethods/texts';
import {EstimatedDeliveryTime} from '@/app/components/EstimatedDeliveryTime';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {getWaitMinutes} from '@/store/delivery/methods';
import {getPickUpMethod, isSamePlace} from '@/store/delivery/rules';
import {takesNoOrders} from '@/store/delivery/selectors';
import type {DispatchMethod, DraftChoice, Store} from '@/store/delivery/types';
import type {Address} from '@/utils/addresses';

import {PlaceLabel} from './components/PlaceLabel';

export interface StoreInfoCardProps extends SchedulingProps {
  /** A store, or a point combined with the store that serves it. */
  storeInfo: Store;
  /** The card's position in its list, from 1. */
  index: number;
  selected?: DraftChoice;
  onPress: (storeInfo: Store, type: DispatchMethod) => void;
  /** Where the directions start. */
  orderCoordinates?: Pick<Address, 'latitude' | 'longitude'>;
  /** Only says which place it is, without times or directions. */
  contactFormSearch?: boolean;
}

const ONE_LINE = {numberOfLines: 1};

const Availability = ({store}: {store: Store}) => {
  const type = getPickUpMethod(store);
  const isClosed = useSelector(state => takesNoOrders(state, {store, type}));
  if (store.open) return !store.fornocar && <EstimatedDeliveryTime estimatedTime={getWaitMinutes(type, store)} />;
  if (isClosed)
    return (
      <Text xxsBodyBold error700>
        {strings.CLOSED_STORE()}
      </Text>
    );
  return (
    <View style={styles.hint}>
      <Icon color={colors.basil500} name="calendar-outline" size={16} />
      <Text xxsBodyBold basil500>
        {strings.SCHEDULE_ORDER()}
      </Text>
    </View>
  );
};

/** A place to pick an order up. The chosen one also asks when. */
export const StoreInfoCard = ({
  storeInfo,
  index,
  selected,
  onPress,
  orderCoordinates,
  contactFormSearch = false,
  ...scheduling
}: StoreInfoCardProps) => {
  const navigation = useScreenNavigation();
  const {name, textAddress, isHotspot, fornocar} = storeInfo;
  const isChosen = isSamePlace(storeInfo, selected?.store);

  return (
    <View style={styles.place}>
      <View style={[styles.card, isChosen && styles.chosen]}>
        <Touchable
          accessibilityRole="radio"
          aria-checked={isChosen}
          onPress={() => onPress(storeInfo, getPickUpMethod(storeInfo))}
          style={styles.details}
        >
          <Text xsBodyBold basil500 textProps={ONE_LINE}>
            {`${index}. ${name}`}
          </Text>
          {Boolean(isHotspot || fornocar) && <PlaceLabel isFornocar={fornocar} />}
          <Text xxsBody grey300 textProps={ONE_LINE}>
            {textAddress}
          </Text>
          {!contactFormSearch && <Availability store={storeInfo} />}
        </Touchable>
        {!contactFormSearch && (
          <Touchable
            accessibilityLabel={`${strings.INDICATIONS()}: ${name}`}
            accessibilityRole="link"
            onPress={() => navigation.navigate('StoreLocation', {storeInfo, orderCoordinates})}
            style={styles.directions}
          >
            <Icon color={colors.basil500} name="location-outline" size={22} />
            <Text xxsBody basil500 underline>
              {strings.INDICATIONS()}
            </Text>
          </Touchable>
        )}
      </View>
      {isChosen && selected && !contactFormSearch && <ScheduleDeliverySelector {...scheduling} choice={selected} />}
    </View>
  );
};

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  place: {gap: SPACING_XS},
  card: {flexDirection: 'row', borderWidth: 2, borderRadius: 8, borderColor: colors.grey50},
  chosen: {borderColor: colors.basil500},
  details: {flex: 1, gap: 2, padding: SPACING_SM, paddingRight: SPACING_XXS},
  hint: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS},
  directions: {alignItems: 'center', justifyContent: 'center', paddingLeft: SPACING_XXS, paddingRight: SPACING_SM},
});
