import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {ConsentText, getConsentLabel} from '@/app/components/ConsentText';
import {SwitchField} from '@/app/components/SwitchField';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {hasAcceptPrivacyPoliciesSelector} from '@/store/auth/selectors';

import {useConsent} from '../../consent';
import {strings} from '../../texts';

/** The consent sentence, with a switch unless the customer has consented before. */
export const PrivacyAcceptance = () => {
  const [privacyPolicies, setPrivacyPolicies] = useConsent();
  const navigation = useScreenNavigation();
  const hasAcceptedBefore = useSelector(hasAcceptPrivacyPoliciesSelector);

  // A member whose consent is missing gets the switch too, and it stays once they have turned it on.
  const [wasMissing, setWasMissing] = useState(false);
  if (!privacyPolicies && !wasMissing) setWasMissing(true);

  // The switch keeps its own position, so it remounts when anything but a press changes the value.
  const [shown, setShown] = useState({isOn: privacyPolicies, key: 0});
  if (shown.isOn !== privacyPolicies) setShown({isOn: privacyPolicies, key: shown.key + 1});

  const handleChange = (isOn: boolean) => {
    setShown({...shown, isOn});
    setPrivacyPolicies(isOn);
  };

  const goToTermsAndConditions = () => navigation.navigate('TermsAndConditions');

  if (hasAcceptedBefore && !wasMissing) {
    return <ConsentText center goToTermsAndConditions={goToTermsAndConditions} style={styles.sentence} />;
  }

  return (
    <View style={[styles.box, !privacyPolicies && styles.invalid]}>
      <SwitchField
        accessibilityLabel={getConsentLabel()}
        containerStyle={styles.field}
        error={strings.REQUIRED_PRIVACY_POLICIES()}
        invalid={!privacyPolicies}
        key={shown.key}
        onChange={handleChange}
        value={privacyPolicies}
      >
        <ConsentText goToTermsAndConditions={goToTermsAndConditions} />
      </SwitchField>
    </View>
  );
};

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  sentence: {marginTop: SPACING_XS},
  box: {marginTop: SPACING_XS, padding: SPACING_XS, borderWidth: 1, borderRadius: 8, borderColor: colors.grey50},
  invalid: {borderColor: colors.error500},
  field: {marginBottom: 0},
});
