import type {ReactNode, Ref} from 'react';
import {Keyboard, ScrollView, type ScrollViewProps, StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {Card} from '@/app/components/Card';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import help from '@/store/help/actions';

import {HelpHeader} from './Header';

interface Props extends Pick<ScrollViewProps, 'onScroll'> {
  ref?: Ref<ScrollView>;
  showsArticles?: boolean;
  children: ReactNode;
}

/** The header with the search, above a help screen's list. A press beside the controls closes the search results. */
export const HelpPage = ({ref, onScroll, showsArticles, children}: Props) => {
  const dispatch = useDispatch();

  const handlePressBeside = () => {
    Keyboard.dismiss();
    dispatch(help.setShowResults(false));
  };

  return (
    <BottomInset style={styles.screen}>
      <ScrollView
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onScroll={onScroll}
        ref={ref}
        scrollEventThrottle={16}
      >
        <View onResponderRelease={handlePressBeside} onStartShouldSetResponder={() => true} style={styles.page}>
          <Card style={styles.card}>
            <HelpHeader showsArticles={showsArticles} />
            <View style={styles.list}>{children}</View>
          </Card>
        </View>
      </ScrollView>
    </BottomInset>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.wildSand},
  content: {flexGrow: 1},
  page: {flexGrow: 1, padding: SPACING_SM},
  card: {flexGrow: 1, borderRadius: 12},
  list: {flexGrow: 1, gap: SPACING_MD, padding: SPACING_MD},
});
