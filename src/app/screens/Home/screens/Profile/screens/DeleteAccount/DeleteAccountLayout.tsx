import {ScrollView, StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {Card} from '@/app/components/Card';
import {CustomButton} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {colors, spacingTokens, typography} from '@/app/styles';
import {fornoPointsEnabled} from '@/config/country';
import Warning from '@drawings/error.svg';

import {strings} from './texts';

interface Props {
  loading: boolean;
  openDeleteAccountDialog: () => void;
}

const CONSEQUENCES = [
  ...(fornoPointsEnabled ? [strings.WARNING_MESSAGE_FIRST] : []),
  strings.WARNING_MESSAGE_SECOND,
  strings.WARNING_MESSAGE_THIRD,
];

export const DeleteAccountLayout = ({loading, openDeleteAccountDialog}: Props) => (
  <BottomInset style={styles.screen}>
    <ScrollView bounces={false} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <Card style={styles.warning}>
        <CustomText style={styles.text}>{strings.WARNING_MESSAGE()}</CustomText>
        {CONSEQUENCES.map(consequence => (
          <View key={consequence()} style={styles.consequence}>
            <Warning size={24} />
            <CustomText style={[styles.text, styles.consequenceText]}>{consequence()}</CustomText>
          </View>
        ))}
      </Card>
      <Card style={styles.card}>
        <CustomButton
          loading={loading}
          innerStyle={styles.deleteText}
          onPress={openDeleteAccountDialog}
          style={styles.deleteButton}
          textStyle={styles.delete}
          title={strings.DELETE_ACCOUNT_BUTTON()}
        />
      </Card>
    </ScrollView>
  </BottomInset>
);

const {SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.wildSand},
  content: {gap: SPACING_SM, padding: SPACING_SM, paddingBottom: SPACING_LG},
  card: {borderRadius: 12},
  warning: {gap: SPACING_MD, padding: SPACING_MD, borderRadius: 12},
  text: {...typography.baseFont, textAlign: 'justify'},
  consequence: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM},
  consequenceText: {flex: 1},
  // Grows with a text that needs two lines.
  deleteButton: {height: 'auto', minHeight: 50, paddingVertical: SPACING_SM},
  deleteText: {flex: 1, paddingHorizontal: SPACING_MD},
  delete: {color: colors.red, textAlign: 'center'},
});
