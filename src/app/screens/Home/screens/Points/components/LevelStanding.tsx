import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {isLevelGoldSelector, userLoyaltyLevelSelector} from '@/store/loyalties/selectors';

import {strings} from '../texts';

import {LevelProgress} from './LevelProgress';

const DateColumn = ({title, date}: {title: string; date: string}) =>
  date ? (
    <View style={styles.date}>
      <Text center xxsBody>
        {title}
      </Text>
      <Text center xxsBodyBold>
        {date}
      </Text>
    </View>
  ) : null;

/** Where the customer stands in the programme. The texts about the levels wait until those have loaded. */
export const LevelStanding = () => {
  const {levelPoints, currentLevel, nextLevel, progress, registerDate, lastPurchaseDate} =
    useSelector(userLoyaltyLevelSelector);
  const isLevelGold = useSelector(isLevelGoldSelector);
  const {name: nextLevelName, minPoints: nextLevelPoints = 0} = nextLevel;
  const diffLevelPoints = nextLevelPoints - levelPoints;

  return (
    <>
      <View style={styles.dates}>
        <DateColumn date={registerDate} title={strings.YOU_JOINED_PROGRAM()} />
        <DateColumn date={lastPurchaseDate} title={strings.YOUR_LAST_PURCHASE()} />
      </View>
      <LevelProgress progress={progress} />
      {currentLevel.name && (
        <Text center xsBodyBold>
          {strings.YOU_ARE_LEVEL(currentLevel.name)}
        </Text>
      )}
      {nextLevelName && (
        <Text center xsBody>
          {strings.YOU_HAVE_EXPERIENCE(`${levelPoints}/${nextLevelPoints}`)}
        </Text>
      )}
      {nextLevelName && !isLevelGold && diffLevelPoints > 0 && (
        <Text center xsBody>
          {strings.SUM_NEXT_LEVEL_POINTS(diffLevelPoints, nextLevelName)}
        </Text>
      )}
    </>
  );
};

const {SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  dates: {flexDirection: 'row', alignSelf: 'stretch', gap: SPACING_SM},
  // One title may take a second line.
  date: {flex: 1, justifyContent: 'space-between'},
});
