import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {openDirections} from '@/app/screens/Auth/screens/StoreLocation/directions';
import {colors, spacingTokens} from '@/app/styles';
import type {IconName} from '@/config/icons';
import {callPhone} from '@/platform/dialer';
import {getTodaySchedule, normalizeSchedules} from '@/store/delivery/schedules';
import type {Store} from '@/store/delivery/types';
import {getDay, getWeekday} from '@/utils/dates';

import {CardSection} from '../../components/CardSection';
import {OrderCard} from '../../components/OrderCard';
import {strings} from '../../texts';

interface Props {
  /** To the customer's door, to their car or to a point in a public space. Otherwise they collect it at the store. */
  isBrought: boolean;
  /** Missing until it has loaded. */
  store?: Store;
  userAddress?: string;
  apartmentDetails?: string;
}

const Field = ({caption, children, link}: {caption: string; children: ReactNode; link?: ReactNode}) => (
  <View>
    <Text xxsBody grey300>
      {caption}
    </Text>
    <Text xsBody grey500>
      {children}
    </Text>
    {link}
  </View>
);

const Link = ({icon, title, onPress}: {icon: IconName; title: string; onPress: () => void}) => (
  <IconButton
    link
    leftContent={<Icon color={colors.success500} name={icon} size={16} />}
    leftContentStyle={styles.linkIcon}
    style={styles.link}
    textStyle={styles.linkText}
    title={title}
    onPress={onPress}
  />
);

const getTodayHours = (store?: Store): string => {
  const today = getTodaySchedule(normalizeSchedules(store?.businessHours));
  return today ? `${getDay(getWeekday())}: ${today.range}` : '';
};

/** Where the order goes or is collected, and how to reach the store. */
export const DeliveryInformation = memo(function DeliveryInformation(props: Props) {
  const {isBrought, store, userAddress, apartmentDetails} = props;
  const phone = store?.phone;
  const phoneLink = !!phone && <Link icon="call" title={phone} onPress={() => callPhone(phone)} />;
  const directionsLink = store && (
    <Link icon="location" title={strings.INDICATIONS()} onPress={() => openDirections(undefined, store.coordinate)} />
  );

  return (
    <OrderCard padded>
      <Text sHeading grey500 textProps={{role: 'heading'}}>
        {strings.DELIVERY_INFORMATION()}
      </Text>
      {isBrought ? (
        <>
          <Field caption={strings.DELIVERY_IN()}>{userAddress}</Field>
          {!!apartmentDetails && <Field caption={strings.DELIVERY_DETAILS()}>{apartmentDetails}</Field>}
          <CardSection>
            <Field caption={strings.STORE()} link={phoneLink}>
              {store?.name}
            </Field>
          </CardSection>
        </>
      ) : (
        <>
          <Field caption={strings.DELIVERY_IN()} link={directionsLink}>
            <Text xsBodyBold grey500>
              {store?.name}
            </Text>
            {!!store?.textAddress && `, ${store.textAddress}`}
          </Field>
          <CardSection>
            <Field caption={strings.BUSINESS_HOURS()} link={phoneLink}>
              {getTodayHours(store)}
            </Field>
          </CardSection>
        </>
      )}
    </OrderCard>
  );
});

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  link: {alignSelf: 'flex-start', minHeight: MIN_TOUCH_SIZE, marginBottom: -SPACING_XS},
  linkIcon: {marginRight: SPACING_XS},
  linkText: {color: colors.success500, textDecorationLine: 'underline'},
});
