import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import Background from '@drawings/img_help_input_bg.svg';

import {HelpSearch} from './components/Search';
import {strings} from './texts';

/** The greeting and the search field of both help screens. */
export const HelpHeader = ({showsArticles}: {showsArticles?: boolean}) => (
  <View style={styles.header}>
    <View style={[StyleSheet.absoluteFill, styles.background]}>
      <Background height="100%" width="100%" />
    </View>
    <View style={styles.texts}>
      <Text white center sHeading textProps={{role: 'heading'}}>
        {strings.TITLE()}
      </Text>
      <Text white center sBody>
        {strings.SUBTITLE()}
      </Text>
    </View>
    <HelpSearch showsArticles={showsArticles} />
  </View>
);

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  // The results hang over the content below.
  header: {zIndex: 1, gap: SPACING_MD, padding: SPACING_MD, paddingBottom: 0},
  background: {overflow: 'hidden', borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: colors.basil500},
  texts: {gap: SPACING_XS},
});
