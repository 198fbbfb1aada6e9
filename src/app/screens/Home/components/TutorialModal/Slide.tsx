import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {verticalScale} from '@/app/styles';
import {WINDOW_WIDTH} from '@/config/device';
import type {DrawingComponent} from '@/utils/models';
import CircleFull from '@drawings/circle_full.svg';
import CircleFullDouble from '@drawings/circle_full_x2.svg';
import CircleHalf from '@drawings/circle_half_1.svg';
import CircleHalfDouble from '@drawings/circle_half_1_x2.svg';
import StepsImage from '@drawings/img_tutorial_1.svg';
import PressImage from '@drawings/img_tutorial_2.svg';
import TryImage from '@drawings/img_tutorial_3.svg';

import {strings} from './texts';

interface Props {
  text: string;
  image: DrawingComponent;
  component?: ReactNode;
}

export const CAROUSEL_WIDTH = 0.8 * WINDOW_WIDTH;

const markers = [
  {Icon: CircleFull, text: strings.WHOLE()},
  {Icon: CircleFullDouble, text: strings.DOUBLE()},
  {Icon: CircleHalf, text: strings.HALF()},
  {Icon: CircleHalfDouble, text: strings.DOUBLE_HALF()},
];

const Legend = () => (
  <View style={styles.legend}>
    {markers.map(({Icon, text}) => (
      <View key={text} style={styles.marker}>
        <Icon size={26} />
        <CustomText secondary style={styles.markerText}>
          {text}
        </CustomText>
      </View>
    ))}
  </View>
);

const ClosingLine = () => (
  <CustomText bold center style={styles.closingLine}>
    {strings.MAKE()}
  </CustomText>
);

export const steps: Props[] = [
  {text: strings.STEPS(), image: StepsImage},
  {text: strings.PRESS(), image: PressImage, component: <Legend />},
  {text: strings.TRY(), image: TryImage, component: <ClosingLine />},
];

export const Slide = ({text, image: Image, component}: Props) => (
  <View style={styles.slide}>
    <Image size={verticalScale(150)} style={styles.image} />
    <CustomText center style={styles.text}>
      {text}
    </CustomText>
    {component}
  </View>
);

const styles = StyleSheet.create({
  slide: {width: CAROUSEL_WIDTH},
  image: {alignSelf: 'center', marginVertical: 20},
  text: {marginTop: 15},
  legend: {flexDirection: 'row', flexWrap: 'wrap', marginVertical: 10},
  marker: {width: '50%', flexDirection: 'row', alignItems: 'center', gap: 5, marginVertical: 5, paddingRight: 4},
  markerText: {flex: 1},
  closingLine: {marginVertical: 30},
});
