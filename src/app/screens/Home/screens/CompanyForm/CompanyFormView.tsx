import {Formik} from 'formik';
import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {spacingTokens} from '@/app/styles';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import type {Company, CompanyValues} from '@/store/auth/types';

import {CompanyFields} from './CompanyFields';
import {formatChanges, initialValues} from './fields';
import {strings} from './texts';
import {validateCompany} from './validation';

export type Status = 'idle' | 'saving' | 'deleting';

interface Props {
  /** Absent for a new one. */
  company?: Company;
  /** Without one, no order can be billed, so a new company becomes it. */
  hasMainCompany: boolean;
  status: Status;
  onSave: (values: CompanyValues) => Promise<unknown>;
  onDelete: (id: number) => void;
}

export const CompanyFormView = ({company, hasMainCompany, status, onSave, onDelete}: Props) => {
  // In a modal the form replaces the list under the finger, and deleting asks for no confirmation.
  const {guardProps} = useDoublePressGuard({onMount: true});
  const saved = company ?? {...initialValues, active: !hasMainCompany};

  return (
    <Formik<CompanyValues>
      initialValues={saved}
      onSubmit={values => onSave(formatChanges(values, saved))}
      validate={values => validateCompany(formatChanges(values, saved))}
    >
      {({submitForm}) => (
        <KeyboardAwareScreen keyboardShouldPersistTaps="handled" scrollable style={styles.page}>
          <View {...guardProps}>
            <CompanyFields />
            <View style={styles.buttons}>
              <IconButton
                large
                primary
                disabled={status === 'deleting'}
                loading={status === 'saving'}
                onPress={submitForm}
                title={strings.SAVE()}
              />
              {company && (
                <IconButton
                  large
                  secondary
                  disabled={status === 'saving'}
                  loading={status === 'deleting'}
                  onPress={() => onDelete(company.id)}
                  title={strings.DELETE_COMPANY()}
                />
              )}
            </View>
          </View>
        </KeyboardAwareScreen>
      )}
    </Formik>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  page: {padding: SPACING_MD},
  buttons: {gap: SPACING_SM},
});
