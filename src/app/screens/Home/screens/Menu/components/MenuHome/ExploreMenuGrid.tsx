import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {IS_NARROW} from '@/config/device';
import {menuSectionsSelector} from '@/store/menu/selectors';
import type {MenuSection} from '@/store/menu/types';
import type {DrawingComponent} from '@/utils/models';

import {menuGrid} from '../../menuGrid';
import {strings} from '../../texts';

interface Props {
  onPress: (identifier: string) => void;
}

const CategoryTile = ({section, image: Image, onPress}: Props & {section: MenuSection; image: DrawingComponent}) => (
  <Touchable activeOpacity={0.8} style={styles.tile} onPress={() => onPress(section.identifier)}>
    <Image height="100%" style={StyleSheet.absoluteFill} width="100%" />
    <Text xsLabel={!IS_NARROW} xxsLabel={IS_NARROW} white style={styles.label} textProps={{numberOfLines: 1}}>
      {section.title}
    </Text>
  </Touchable>
);

/** A tile for each category that the store sells. */
export const ExploreMenuGrid = memo(function ExploreMenuGrid({onPress}: Props) {
  const sections = useSelector(menuSectionsSelector);
  return (
    <View style={styles.block}>
      <Text mHeading basil500 textProps={{role: 'heading'}}>
        {strings.EXPLORE_OUR_MENU()}
      </Text>
      <View style={styles.grid}>
        {menuGrid.map(({identifier, image}) => {
          const section = sections.find(candidate => candidate.identifier === identifier);
          return section && <CategoryTile key={identifier} image={image} section={section} onPress={onPress} />;
        })}
      </View>
    </View>
  );
});

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  block: {gap: SPACING_XS, paddingHorizontal: SPACING_MD},
  grid: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: SPACING_SM},
  tile: {width: '48%', aspectRatio: 16 / 9, justifyContent: 'flex-end', borderRadius: 8, overflow: 'hidden'},
  label: {marginLeft: 10, marginBottom: SPACING_XS, lineHeight: 20},
});
