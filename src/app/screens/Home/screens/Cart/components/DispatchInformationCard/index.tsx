import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import Edit from '@drawings/ic_modify.svg';

import {strings} from '../../texts';
import {CheckoutCard} from '../CheckoutCard';

import {useDispatchInformation} from './useDispatchInformation';

export const DispatchInformationCard = memo(function DispatchInformationCard() {
  const navigation = useScreenNavigation();
  const {title, nameTitle, dispatchNote, origin, deliverTime, isDigitalDispatch} = useDispatchInformation();

  return (
    <CheckoutCard title={strings.DELIVER_DETAIL()}>
      <View style={styles.box}>
        <View style={styles.upper}>
          <View style={styles.texts}>
            {!!title && (
              <Text xsBodyBold success700>
                {title}
              </Text>
            )}
            {!!nameTitle && <Text xxsBody>{nameTitle}</Text>}
            {!!dispatchNote && (
              <Text xxsBody grey300>
                {dispatchNote}
              </Text>
            )}
          </View>
          {!isDigitalDispatch && (
            <Touchable
              accessibilityLabel={[strings.MODIFY(), title].filter(Boolean).join(': ')}
              onPress={() => navigation.navigate('EditAddress', {goToCart: true})}
              style={styles.edit}
            >
              <Edit color={colors.success700} size={24} />
            </Touchable>
          )}
        </View>
        {Boolean(origin || deliverTime) && (
          <View style={styles.strip}>
            {!!origin && (
              <Text xxsBody success800 style={styles.origin}>
                {origin}
              </Text>
            )}
            {!!deliverTime && (
              <View style={styles.time}>
                <Icon color={colors.success800} name="time-outline" size={16} />
                <Text xxsBodyBold success800>
                  {deliverTime}
                </Text>
              </View>
            )}
          </View>
        )}
      </View>
    </CheckoutCard>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  box: {borderWidth: 1, borderRadius: 8, borderColor: colors.grey50, overflow: 'hidden'},
  upper: {flexDirection: 'row', alignItems: 'center', paddingVertical: SPACING_XS, paddingLeft: SPACING_SM},
  texts: {flex: 1, paddingRight: SPACING_XS},
  edit: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  // A long store name or a scheduled time takes a line of its own.
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: SPACING_XS,
    paddingVertical: SPACING_XS,
    paddingHorizontal: SPACING_SM,
    backgroundColor: colors.success50,
  },
  origin: {flexGrow: 1, flexShrink: 1},
  time: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS},
});
