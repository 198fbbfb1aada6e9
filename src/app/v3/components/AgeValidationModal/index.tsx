import {ScrollView, StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import auth from '@/store/auth/actions';
import LegalAge from '@drawings/ic_legal_age.svg';

import {strings} from './texts';

const legalAgeIconProps = {size: 48};

/** Asks whether the customer is of legal age. Either button closes the card that it is shown on. */
const AgeValidationModal = ({onConfirm}: {onConfirm?: () => void}) => {
  const dispatch = useDispatch();
  const {goBack, navigate} = useScreenNavigation();

  const confirm = () => {
    dispatch(auth.setLegalAge());
    goBack();
    onConfirm?.();
  };

  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <LegalAge {...legalAgeIconProps} style={styles.icon} />
      <Text mHeading grey500 center textProps={{role: 'heading'}}>
        {strings.TITLE()}
      </Text>
      <Text xsBody grey300 center style={styles.message}>
        {strings.MESSAGE()}
      </Text>
      <IconButton large primary onPress={confirm} title={strings.LEGAL_AGE_CONFIRM()} />
      <IconButton large secondary onPress={goBack} style={styles.deny} title={strings.LEGAL_AGE_DENY()} />
      <Text xxsBody grey300 center>
        {strings.ACCEPT_THE()}
        <Text xxsBody success500 underline onPress={() => navigate('TermsAndConditions')} textProps={{role: 'link'}}>
          {strings.TERMS_LINK()}
        </Text>
      </Text>
    </ScrollView>
  );
};

export default AgeValidationModal;

const styles = StyleSheet.create({
  content: {padding: 24, paddingBottom: 48},
  icon: {alignSelf: 'center', marginBottom: 16},
  message: {marginTop: 16, marginBottom: 32},
  deny: {marginTop: 8, marginBottom: 32},
});
