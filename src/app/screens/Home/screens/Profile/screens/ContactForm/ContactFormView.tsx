import {Formik} from 'formik';
import {StyleSheet} from 'react-native';

import {Card} from '@/app/components/Card';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {colors, spacingTokens} from '@/app/styles';

import {ContactFormFields, type FieldsProps} from './ContactFormFields';
import {initialValues, validate, type Values} from './form';

interface Props extends FieldsProps {
  onSend: (values: Values) => Promise<unknown>;
}

export const ContactFormView = ({onSend, ...fields}: Props) => (
  <Formik initialValues={initialValues} onSubmit={onSend} validate={validate}>
    <KeyboardAwareScreen keyboardShouldPersistTaps="handled" scrollable style={styles.page}>
      <Card style={styles.card}>
        <Text mHeading textProps={{role: 'heading'}}>
          {strings.CONTACT_FORM_TITLE()}
        </Text>
        <Text grey300 style={styles.description} xsBody>
          {strings.CONTACT_FORM_DESCRIPTION()}
        </Text>
        <ContactFormFields {...fields} />
      </Card>
    </KeyboardAwareScreen>
  </Formik>
);

const {SPACING_XS, SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  page: {padding: SPACING_SM, paddingBottom: SPACING_LG, backgroundColor: colors.wildSand},
  card: {padding: SPACING_MD, borderRadius: 12},
  description: {marginTop: SPACING_XS, marginBottom: SPACING_MD},
});
