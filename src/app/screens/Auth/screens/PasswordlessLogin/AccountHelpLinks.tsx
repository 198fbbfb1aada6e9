import {StyleSheet} from 'react-native';

import {Text} from '@/app/components/Text';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {spacingTokens} from '@/app/styles';

import {strings} from './texts';

/** For customers who can't read the mail that the code is sent in. */
export const AccountHelpLinks = () => {
  const {navigate} = useScreenNavigation();
  return (
    <Text center grey300 style={styles.text} xxsBody>
      {/* The spaces go outside the link, which would underline them, and not every language has them in its texts. */}
      {strings.NO_ACCESS_TO_EMAIL().trim()}{' '}
      <Text
        onPress={() => navigate('ContactForm')}
        success500
        textProps={{accessibilityRole: 'link'}}
        underline
        xxsBody
      >
        {strings.CONTACT_SUPPORT().trim()}
      </Text>{' '}
      {strings.HELP_RECOVER_ACCOUNT()}
    </Text>
  );
};

const styles = StyleSheet.create({text: {width: '100%', marginVertical: spacingTokens.SPACING_LG}});
