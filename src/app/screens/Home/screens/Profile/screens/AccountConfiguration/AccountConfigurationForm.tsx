import {Formik, useFormikContext} from 'formik';
import {useRef} from 'react';
import {type ScrollView, StyleSheet, type TextInput, View} from 'react-native';
import {string} from 'yup';

import {Card} from '@/app/components/Card';
import {CustomFormField, CustomTextInput} from '@/app/components/CustomTextInput';
import {fieldIcons} from '@/app/components/FieldParts';
import {IconButton} from '@/app/components/IconButton';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {SwitchField, SwitchFormField} from '@/app/components/SwitchField';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {strings as app} from '@/config/texts/app';
import {
  CHANGE_FIELDS,
  fieldsValidation,
  ID_NUMBER_VALIDATION,
  SHOW_FIELD_ID_NUMBER,
  validateWith,
} from '@/utils/validation';
import Avatar from '@drawings/ic_profile_colors.svg';
import Background from '@drawings/img_profile_bg.svg';

import {BirthdateField} from './BirthdateField';
import {lock} from './lock';
import {strings} from './texts';

export interface Values {
  name: string;
  email: string;
  /** "31/01/1990". */
  birthdate: string;
  newsletterSubscription?: boolean;
  acceptPoll?: boolean;
  idNumber: string;
}

interface FieldsProps {
  phone: string;
  loading: boolean;
  scrollToTop: () => void;
  onSendContactRequest: () => void;
}

interface Props extends Omit<FieldsProps, 'scrollToTop'> {
  initialValues: Values;
  /** The code for a new password is on its way. */
  isSendingCode: boolean;
  shouldShowChangePassword: boolean;
  /** The password confirms a new phone, and who signs in through a provider has none. */
  shouldShowChangePhone: boolean;
  shouldShowDeleteAccount: boolean;
  onSave: (values: Values) => Promise<unknown>;
  onChangePhone: () => void;
  onChangePassword: () => void;
  onChangeDeleteAccount: () => void;
}

const {NAME, EMAIL, BIRTHDATE, NEWSLETTER_SUBSCRIPTION, ACCEPT_POLL, ID_NUMBER} = CHANGE_FIELDS;

const findErrors = validateWith({
  ...fieldsValidation([ID_NUMBER]),
  [BIRTHDATE]: string().required(() => app.REQUIRED_VALIDATION()),
});

/** An error in a locked field couldn't be corrected, so what is saved there passes. */
const validate = ({birthdate, idNumber}: Values, saved: Values) =>
  // The identity number is optional, but its rule takes an empty string for a wrong one.
  findErrors({birthdate, idNumber: (!saved.idNumber && idNumber) || null});

const AVATAR_SIZE = 60;

const asLink = {role: 'link'} as const;

const Fields = ({phone, loading, scrollToTop, onSendContactRequest}: FieldsProps) => {
  const {values, initialValues, setFieldValue, submitForm} = useFormikContext<Values>();
  const idNumber = useRef<TextInput>(null);
  const hasIdNumber = Boolean(initialValues.idNumber);

  const submit = () => {
    // The invalid field may be out of view.
    const errors = validate(values, initialValues);
    if (errors[BIRTHDATE]) scrollToTop();
    else if (errors[ID_NUMBER]) idNumber.current?.focus();
    void submitForm();
  };

  return (
    <Card style={[styles.card, styles.form]}>
      <CustomFormField
        editable={false}
        labelIcon={fieldIcons.name}
        name={NAME}
        placeholder={strings.NAME()}
        rightIcon={lock}
      />
      <CustomFormField
        editable={false}
        labelIcon={fieldIcons.email}
        name={EMAIL}
        placeholder={strings.EMAIL()}
        rightIcon={lock}
      />
      <CustomTextInput
        editable={false}
        labelIcon={fieldIcons.phone}
        placeholder={strings.PHONE()}
        rightIcon={lock}
        value={phone}
      />
      <BirthdateField />
      {SHOW_FIELD_ID_NUMBER && (
        <CustomFormField
          autoCapitalize="characters"
          avoidSpaces
          editable={!hasIdNumber}
          labelIcon={fieldIcons.idNumber}
          maxLength={ID_NUMBER_VALIDATION.MAX}
          name={ID_NUMBER}
          onTextSubmitEditing={submit}
          placeholder={strings.ID_NUMBER()}
          rightIcon={hasIdNumber ? lock : undefined}
          textRef={idNumber}
          underline={!hasIdNumber}
        />
      )}
      <View style={styles.hint}>
        {lock}
        <Text style={styles.hintText} xxsBody>
          {`${strings.LOCK_TEXT()} `}
          <Text onPress={onSendContactRequest} success700 textProps={asLink} underline xxsBody>
            {strings.SEND_CONTACT_REQUEST()}
          </Text>
        </Text>
      </View>
      <SwitchFormField name={NEWSLETTER_SUBSCRIPTION}>
        <Text xxsBody>{app.ACCEPT_NEWSLETTER_SUBSCRIPTION()}</Text>
      </SwitchFormField>
      {/* The label declines the polls, so the switch shows the opposite of the value. */}
      <SwitchField onChange={declines => setFieldValue(ACCEPT_POLL, !declines)} value={!initialValues.acceptPoll}>
        <Text xxsBody>{app.ACCEPT_POLL()}</Text>
      </SwitchField>
      <IconButton large loading={loading} onPress={submit} primary style={styles.save} title={strings.SAVE()} />
    </Card>
  );
};

export const AccountConfigurationForm = ({
  initialValues,
  isSendingCode,
  shouldShowChangePassword,
  shouldShowChangePhone,
  shouldShowDeleteAccount,
  onSave,
  onChangePhone,
  onChangePassword,
  onChangeDeleteAccount,
  ...fields
}: Props) => {
  const scroller = useRef<ScrollView>(null);
  return (
    <Formik initialValues={initialValues} onSubmit={onSave} validate={values => validate(values, initialValues)}>
      <KeyboardAwareScreen
        defaultImage={Background}
        gradient={false}
        keyboardShouldPersistTaps="handled"
        ref={scroller}
        scrollable
        style={styles.page}
      >
        <View style={styles.cards}>
          <View style={styles.avatar}>
            <Avatar size={AVATAR_SIZE} />
          </View>
          <Fields {...fields} scrollToTop={() => scroller.current?.scrollTo({y: 0})} />
          {shouldShowChangePhone && (
            <Card style={styles.card}>
              <IconButton large secondary borderless onPress={onChangePhone} title={strings.CHANGE_PHONE()} />
            </Card>
          )}
          {shouldShowChangePassword && (
            <Card style={styles.card}>
              <IconButton
                large
                secondary
                borderless
                loading={isSendingCode}
                onPress={onChangePassword}
                title={strings.CHANGE_PASSWORD()}
              />
            </Card>
          )}
          {shouldShowDeleteAccount && (
            <Card style={styles.card}>
              <IconButton
                large
                borderless
                onPress={onChangeDeleteAccount}
                textStyle={styles.delete}
                title={strings.DELETE_ACCOUNT()}
              />
            </Card>
          )}
        </View>
      </KeyboardAwareScreen>
    </Formik>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  page: {backgroundColor: colors.wildSand},
  cards: {gap: SPACING_SM, padding: SPACING_SM, paddingTop: 64, paddingBottom: SPACING_LG},
  card: {borderRadius: 12},
  // Lies half over the form.
  avatar: {
    alignSelf: 'center',
    zIndex: 1,
    marginBottom: -AVATAR_SIZE / 2 - SPACING_SM,
    borderRadius: AVATAR_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  form: {padding: SPACING_MD, paddingTop: AVATAR_SIZE / 2 + SPACING_XS},
  hint: {flexDirection: 'row', gap: SPACING_XS, marginBottom: SPACING_SM},
  hintText: {flex: 1},
  save: {marginTop: SPACING_MD},
  delete: {color: colors.error500},
});
