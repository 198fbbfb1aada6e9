import {ScrollView, StyleSheet} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {Card} from '@/app/components/Card';
import {colors} from '@/app/styles';
import {inBuildCountry} from '@/config/country';

import {MarkdownText} from './MarkdownText';
import {documents} from './documents';
import {rules} from './rules';

const markdownTexts = inBuildCountry(documents);

const TermsAndConditions = () => (
  <BottomInset style={styles.screen}>
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} tabIndex={0}>
      <Card style={styles.card}>
        <MarkdownText text={markdownTexts} rules={rules} />
      </Card>
    </ScrollView>
  </BottomInset>
);

export default TermsAndConditions;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.wildSand},
  card: {margin: 10, paddingHorizontal: 16, paddingVertical: 10},
});
