import {StyleSheet, View} from 'react-native';

import {PointsLogo} from '@/app/components/PointsLogo';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import LandingHead from '@drawings/landing_head.svg';

import {SectionTitle} from './SectionTitle';
import {strings} from './texts';

const IMAGE_WIDTH = 280;
const IMAGE_HEIGHT = 140;
const LOGO_HEIGHT = 72;

export const LoyaltyHeader = () => (
  <View style={styles.header}>
    <LandingHead height={IMAGE_HEIGHT} width={IMAGE_WIDTH} />
    <SectionTitle title={strings.HEADER_TITLE()} />
    <PointsLogo height={LOGO_HEIGHT} />
    <Text center xsBody>
      {strings.HEADER_INFO()}
    </Text>
  </View>
);

const styles = StyleSheet.create({header: {alignItems: 'center', gap: spacingTokens.SPACING_MD}});
