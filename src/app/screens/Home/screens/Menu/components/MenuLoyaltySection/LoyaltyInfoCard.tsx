import {StyleSheet, View} from 'react-native';

import {Card} from '@/app/components/Card';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import type {DrawingComponent} from '@/utils/models';

const IMAGE_SIZE = 72;

export interface LoyaltyInfoCardProps {
  title: string;
  description: string;
  leftButtonTitle: string;
  leftButtonCallback: () => void;
  rightButtonTitle?: string;
  rightButtonCallback?: () => void;
  fillColor: string;
  asset: DrawingComponent;
}

export const LoyaltyInfoCard = ({
  title,
  description,
  leftButtonTitle,
  leftButtonCallback,
  rightButtonTitle,
  rightButtonCallback,
  fillColor,
  asset: Image,
}: LoyaltyInfoCardProps) => (
  <Card style={[styles.card, {borderColor: fillColor}]}>
    <Image size={IMAGE_SIZE} />
    <Text center sBodyBold textProps={{role: 'heading'}}>
      {title}
    </Text>
    <Text center xsBody grey400>
      {description}
    </Text>
    <View style={styles.buttons}>
      <IconButton onPress={leftButtonCallback} secondary style={styles.button} title={leftButtonTitle} />
      {rightButtonCallback && (
        <IconButton onPress={rightButtonCallback} primary style={styles.button} title={rightButtonTitle} />
      )}
    </View>
  </Card>
);

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: SPACING_SM,
    padding: SPACING_MD,
    borderTopWidth: 5,
    borderRadius: 12,
    ...colors.menuShadow,
  },
  buttons: {flexDirection: 'row', alignSelf: 'stretch', gap: SPACING_XS},
  button: {flex: 1, paddingHorizontal: SPACING_XS},
});
