import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';

import {SectionTitle} from './SectionTitle';
import {strings} from './texts';

const NUMBERS = ['ONE', 'TWO', 'THREE', 'FOUR', 'FIVE', 'SIX', 'SEVEN', 'EIGHT', 'NINE', 'TEN', 'ELEVEN'] as const;

const frequentQuestionsList = NUMBERS.map(number => ({
  question: strings[`QUESTION_${number}`],
  answer: strings[`ANSWER_${number}`],
}));

/** Opening an answer closes the one that was open. */
export const FrequentQuestions = () => {
  const [openIndex, setOpenIndex] = useState<number | null>(0);

  return (
    <View style={styles.section}>
      <SectionTitle title={strings.FREQUENT_QUESTIONS()} />
      {frequentQuestionsList.map(({question, answer}, index) => {
        const isOpen = index === openIndex;
        return (
          <View key={index} style={styles.box}>
            <Touchable
              aria-expanded={isOpen}
              style={styles.question}
              onPress={() => setOpenIndex(isOpen ? null : index)}
            >
              <Text xsBodyBold style={styles.text}>
                {question()}
              </Text>
              <Icon color={colors.basil500} name="chevron-down" size={20} style={isOpen && styles.turned} />
            </Touchable>
            <Collapsible collapsed={!isOpen} shouldAnimate={false}>
              <Text xsBody style={styles.answer}>
                {answer()}
              </Text>
            </Collapsible>
          </View>
        );
      })}
    </View>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_SM},
  box: {borderWidth: 1, borderRadius: 8, borderColor: colors.alto},
  question: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM, padding: SPACING_SM},
  text: {flex: 1},
  answer: {paddingHorizontal: SPACING_SM, paddingBottom: SPACING_MD},
  turned: {transform: [{rotate: '180deg'}]},
});
