import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {PointsLogo} from '@/app/components/PointsLogo';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {fornoPointsEnabled} from '@/config/country';
import {strings as appStrings} from '@/config/texts/app';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {repeatableOrderSelector} from '@/store/menu/selectors';
import {navigateToRoute} from '@/store/nav/helpers';
import type {GroupedOrder} from '@/store/order/types';
import {formatMoney} from '@/utils/format';

import {showRepeatOrderDialog} from '../../repeatOrder';
import {strings} from '../../texts';

interface CardProps {
  color: string;
  onPress: () => void;
  children: ReactNode;
}

const OverviewCard = ({color, children, ...props}: CardProps) => (
  <Touchable style={[styles.card, {backgroundColor: color}]} {...props}>
    {children}
    <View style={styles.arrow}>
      <Icon color={colors.white} name="arrow-forward-outline" size={12} />
    </View>
  </Touchable>
);

const HomePointsCard = () => {
  const dispatch = useDispatch();
  const isGuestUser = !useSelector(isLoggedUserSelector);
  const points = useSelector(({auth}) => auth.currentUser?.totalPoints ?? 0);
  const title = isGuestUser ? strings.FORNO_POINT_GUEST_TITLE() : String(points);
  const description = isGuestUser ? strings.FORNO_POINT_GUEST_DESCRIPTION() : strings.FORNO_POINT_DESCRIPTION();

  return (
    <OverviewCard color={colors.pepperoncini100} onPress={() => navigateToRoute(dispatch, 'Points')}>
      <View style={styles.title}>
        <Text sLabel basil500>
          {title}
        </Text>
        <View accessibilityLabel={appStrings.POINTS_LABEL()} role="img">
          <PointsLogo height={30} width={85} />
        </View>
      </View>
      <Text xxsBody xxsBodyBold={!isGuestUser} basil500 style={styles.description} textProps={{numberOfLines: 2}}>
        {description}
      </Text>
    </OverviewCard>
  );
};

const LastOrderCard = ({order}: {order: GroupedOrder}) => {
  const dispatch = useDispatch();
  return (
    <OverviewCard color={colors.basil50} onPress={() => dispatch(showRepeatOrderDialog(order))}>
      <Text sLabel basil500>
        {strings.LAST_ORDER()}
      </Text>
      <Text xxsBodyBold basil500 style={styles.description}>
        {formatMoney(order.totalPrice)}
      </Text>
    </OverviewCard>
  );
};

/** The greeting, the points and the last order. */
export const AccountOverview = () => {
  const userName = useSelector(({auth}) => auth.currentUser?.name);
  const pastOrder = useSelector(repeatableOrderSelector);
  const hasCards = fornoPointsEnabled || Boolean(pastOrder);
  if (!userName && !hasCards) return null;

  return (
    <View style={styles.overview}>
      {userName ? (
        <Text mHeading basil500 center>
          {strings.GREETING_TITLE(userName)}
        </Text>
      ) : null}
      {hasCards && (
        <View style={styles.row}>
          {fornoPointsEnabled && <HomePointsCard />}
          {pastOrder && <LastOrderCard order={pastOrder} />}
        </View>
      )}
    </View>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;
const ARROW_SIZE = 22;

const styles = StyleSheet.create({
  overview: {gap: SPACING_XS, paddingHorizontal: SPACING_MD},
  row: {flexDirection: 'row', gap: SPACING_SM},
  card: {flex: 1, gap: 6, justifyContent: 'space-between', padding: SPACING_SM, borderRadius: 8},
  title: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6},
  description: {marginRight: ARROW_SIZE + 4},
  arrow: {
    position: 'absolute',
    right: SPACING_SM,
    bottom: SPACING_SM,
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ARROW_SIZE / 2,
    backgroundColor: colors.basil500,
  },
});
