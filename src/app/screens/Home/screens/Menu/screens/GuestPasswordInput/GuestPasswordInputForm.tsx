import {Formik} from 'formik';
import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {CustomButton} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {CustomFormField} from '@/app/components/CustomTextInput';
import {TextLink} from '@/app/components/TextLink';
import {withKeyboardStyle} from '@/app/components/withKeyboardStyle';
import {colors, spacingTokens} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import {formatFornoPoints} from '@/utils/format';
import {fieldsValidation, GUEST_PASSWORD_INPUT, validateWith} from '@/utils/validation';
import StarsBackground from '@drawings/bg_join_stars.svg';
import StarsIcon from '@drawings/ic_join_stars.svg';
import PasswordIcon from '@drawings/ic_password.svg';

import {strings} from './texts';

interface Values {
  password: string;
}

interface Props {
  /** What the order earns. */
  points: number;
  loading: boolean;
  onRegister: (values: Values) => Promise<unknown>;
  /** The only way out on a phone without a back button. */
  onSkip: () => void;
}

const {PASSWORD} = GUEST_PASSWORD_INPUT;

const initialValues: Values = {[PASSWORD]: ''};
const validate = validateWith(fieldsValidation([PASSWORD]));

const Stars = withKeyboardStyle(StarsIcon);

export const GuestPasswordInputForm = ({points, loading, onRegister, onSkip}: Props) => (
  <Formik initialValues={initialValues} onSubmit={onRegister} validate={validate}>
    {({values, submitForm}) => (
      <View style={styles.screen}>
        <StarsBackground height="100%" style={styles.background} width="100%" />
        <KeyboardAwareScrollView
          bounces={false}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          <Stars height={120} noAnimation style={styles.stars} styleDuringKeyboardShow={styles.noStars} width={120} />
          <Announcement namesScreen>{strings.TITLE()}</Announcement>
          <CustomText center textProps={{role: 'heading'}} title>
            {strings.TITLE()}
          </CustomText>
          <CustomText center primary style={styles.invitation}>
            {strings.ACCUMULATE()}
            <CustomText greenNoLink>{` ★ ${strings.FORNO_POINTS()}`}</CustomText>
            {strings.REDEEM_FOR_FOOD()}
          </CustomText>
          <CustomFormField
            autoCapitalize="none"
            avoidSpaces
            labelIcon={PasswordIcon}
            name={PASSWORD}
            onTextSubmitEditing={submitForm}
            passwordKind="new-password"
            placeholder={strings.PASSWORD()}
            returnKeyType="go"
            secureTextEntry
            showEye
            underline
          />
          {points > 0 && (
            <View style={styles.points}>
              <CustomText center subtitle>
                {strings.DESCRIPTION()}
              </CustomText>
              <CustomText center style={styles.number} title>
                {formatFornoPoints(points)}
              </CustomText>
            </View>
          )}
          <CustomButton
            disabled={!values.password}
            loading={loading}
            onPress={submitForm}
            primaryBtn
            style={styles.confirm}
            title={strings.CONFIRM()}
          />
          <TextLink disabled={loading} onPress={onSkip} title={strings.GO_TO_ORDERS()} />
        </KeyboardAwareScrollView>
      </View>
    )}
  </Formik>
);

const {SPACING_XS, SPACING_SM, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  background: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
  content: {flexGrow: 1, justifyContent: 'center', padding: SPACING_LG},
  stars: {alignSelf: 'center'},
  noStars: {width: 0, height: 0},
  invitation: {marginVertical: SPACING_SM},
  points: {marginBottom: SPACING_LG},
  confirm: {marginVertical: SPACING_XS},
  number: {color: colors.fornoPointsGreen},
});
