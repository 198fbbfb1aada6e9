import {FormikProvider, useFormik} from 'formik';
import {useMemo} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {ConsentText, type ConsentWording, getConsentLabel} from '@/app/components/ConsentText';
import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {SwitchField, SwitchFormField} from '@/app/components/SwitchField';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {EmailField, NameField, PhoneField} from '@/app/components/personalFields';
import {LogoHeader} from '@/app/screens/Auth/components/LogoHeader';
import {colors, spacingTokens} from '@/app/styles';
import {useFormInputs} from '@/app/useFormInputs';
import {strings as app} from '@/config/texts/app';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import {
  fieldsValidation,
  GUEST_INFORMATION,
  NAME_MAX_LENGTH,
  tidyContactDetails,
  validateWith,
} from '@/utils/validation';

import {strings} from './texts';

/** "update" adds a phone to an order of a known customer; "complete" fills the gaps in a member's profile. */
export type Mode = 'guest' | 'update' | 'complete';

export interface Values {
  name: string;
  email: string;
  phone: string;
  newsletterSubscription: boolean;
  acceptPoll: boolean;
  privacyPolicies: boolean;
}

interface Props {
  mode: Mode;
  initialValues: Values;
  checkedFields: readonly (keyof Values)[];
  loading: boolean;
  onSubmit: (values: Values) => Promise<unknown>;
  onContinueAsGuest: () => void;
  goToTermsAndConditions: () => void;
}

const {NAME, EMAIL, PHONE, NEWSLETTER_SUBSCRIPTION, ACCEPT_POLL, PRIVACY_POLICIES} = GUEST_INFORMATION;

const INPUTS = [NAME, EMAIL, PHONE] as const;

const EDGES = ['top', 'bottom'] as const;
const HEADER_HEIGHT = 56;

const CONSENT: ConsentWording = {
  start: strings.ACCEPT_THE,
  privacyPolicy: strings.PRIVACY_POLICY,
  middle: strings.AND_THE,
  termsOfSale: strings.TERMS_AND_CONDITIONS,
};

const checkMark = <Icon color={colors.success500} name="checkmark" size={20} />;

const CompleteUserInfoHeader = () => (
  <>
    <LogoHeader />
    <ScreenTitle>{strings.COMPLETE_USER_INFO()}</ScreenTitle>
    <Text center xsBody>
      {strings.COMPLETE_USER_INFO_DESCRIPTION()}
    </Text>
  </>
);

export const GuestInformationForm = ({
  mode,
  initialValues,
  checkedFields,
  loading,
  onSubmit,
  onContinueAsGuest,
  goToTermsAndConditions,
}: Props) => {
  const findErrors = useMemo(() => validateWith(fieldsValidation(checkedFields)), [checkedFields]);
  const validate = (values: Values) => findErrors(tidyContactDetails(values));
  const form = useFormik({initialValues, validate, onSubmit: values => onSubmit(tidyContactDetails(values))});
  const {values, errors, setFieldValue} = form;
  const {inputs, focus, submit} = useFormInputs(form, INPUTS, validate);
  const isCompleting = mode === 'complete';
  const isLocked = mode === 'update';

  return (
    <FormikProvider value={form}>
      <SafeAreaView edges={EDGES} style={styles.screen}>
        <KeyboardAwareScrollView
          bounces={false}
          contentContainerStyle={[styles.content, isCompleting && styles.withoutHeader]}
          keyboardShouldPersistTaps="handled"
        >
          <View style={styles.heading}>
            {isCompleting ? <CompleteUserInfoHeader /> : <ScreenTitle>{strings.DESCRIPTION()}</ScreenTitle>}
          </View>
          <NameField
            editable={!isLocked}
            maxLength={NAME_MAX_LENGTH}
            name={NAME}
            onTextSubmitEditing={() => focus(EMAIL)}
            placeholder={strings.NAME()}
            returnKeyType="next"
            style={isLocked && styles.locked}
            textRef={inputs[NAME]}
          />
          <EmailField
            editable={!isLocked}
            name={EMAIL}
            onTextSubmitEditing={() => focus(PHONE)}
            placeholder={strings.EMAIL()}
            returnKeyType="next"
            rightIcon={values.email && !errors.email ? checkMark : undefined}
            style={isLocked && styles.locked}
            textRef={inputs[EMAIL]}
          />
          <PhoneField name={PHONE} placeholder={strings.PHONE()} returnKeyType="next" textRef={inputs[PHONE]} />
          {isCompleting && (
            <SwitchFormField accessibilityLabel={getConsentLabel(CONSENT)} name={PRIVACY_POLICIES}>
              <ConsentText goToTermsAndConditions={goToTermsAndConditions} wording={CONSENT} />
            </SwitchFormField>
          )}
          <SwitchFormField name={NEWSLETTER_SUBSCRIPTION}>
            <Text xxsBody>{app.ACCEPT_NEWSLETTER_SUBSCRIPTION()}</Text>
          </SwitchFormField>
          {/* The label declines the polls, so the switch shows the opposite of the value. */}
          <SwitchField onChange={declines => setFieldValue(ACCEPT_POLL, !declines)} value={!initialValues.acceptPoll}>
            <Text xxsBody>{app.ACCEPT_POLL()}</Text>
          </SwitchField>
          <IconButton
            large
            primary
            loading={loading}
            onPress={submit}
            style={styles.submit}
            title={isCompleting ? strings.ENTER() : strings.CONTINUE()}
          />
          {isCompleting && <TextLink onPress={onContinueAsGuest} title={strings.CONTINUE_AS_GUEST()} />}
        </KeyboardAwareScrollView>
      </SafeAreaView>
    </FormikProvider>
  );
};

const {SPACING_XS, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  content: {paddingTop: HEADER_HEIGHT, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_LG},
  withoutHeader: {paddingTop: SPACING_LG},
  heading: {marginBottom: SPACING_LG},
  locked: {opacity: 0.5},
  submit: {marginVertical: SPACING_XS},
});
