import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Card} from '@/app/components/Card';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {withLoading} from '@/app/components/withLoading';
import {TutorialModal} from '@/app/screens/Home/components/TutorialModal';
import {colors} from '@/app/styles';
import {isIos} from '@/config/device';
import {sizeImage} from '@/utils/products';

import {AddToCartPriceButton} from './AddToCartPriceButton';
import {BuilderStepIndicator} from './BuilderStepIndicator';
import type {FrameProps} from './types';

interface Props extends FrameProps {
  price: number;
  hidePrice: boolean;
  /** The step's choices are incomplete. */
  disabled: boolean;
  submitLoading: boolean;
  showTutorial: boolean;
  children: ReactNode;
}

const Layout = ({
  currentStep = 0,
  withStepIndicator,
  stepIndicatorLabels,
  backgroundImage,
  pictures,
  editable,
  cardStyle,
  buttonLabel,
  onPress,
  price,
  hidePrice,
  disabled,
  submitLoading,
  showTutorial,
  children,
}: Props) => (
  <View style={styles.screen}>
    {withStepIndicator && (
      <BuilderStepIndicator
        currentPosition={currentStep}
        currentStepCompleted={!disabled}
        labels={stepIndicatorLabels}
        stepCount={stepIndicatorLabels?.length}
      />
    )}
    {showTutorial && (!withStepIndicator || currentStep === 0) && <TutorialModal />}
    <KeyboardAwareScreen
      bottomFixedComponent={
        <AddToCartPriceButton
          disabled={disabled || submitLoading}
          hidePrice={hidePrice}
          loading={submitLoading}
          onPress={onPress}
          style={[styles.button, disabled && styles.disabledButton]}
          title={buttonLabel}
          total={price}
        />
      }
      customStyle={styles.content}
      defaultImage={backgroundImage}
      editable={editable}
      gradient={false}
      parallax
      pictures={pictures}
      scrollable
      sizeImage={sizeImage.MEDIUM}
      thumbnail
    >
      <Card style={[styles.card, cardStyle]}>{children}</Card>
    </KeyboardAwareScreen>
  </View>
);

export const PizzaCustomizerView = withLoading(({loading}: {loading: boolean}) => loading, true)(Layout);

const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {backgroundColor: isIos ? colors.transparent : colors.wildSand},
  // On iOS the content already starts below the top of the image.
  card: {margin: 12, marginTop: isIos ? 80 : 200, padding: 12},
  button: {height: 50, marginHorizontal: 17, marginVertical: 10, borderRadius: 4, backgroundColor: colors.oceanGreen},
  disabledButton: {backgroundColor: colors.alto},
});
