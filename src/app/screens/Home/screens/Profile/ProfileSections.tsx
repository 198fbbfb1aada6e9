import {Fragment} from 'react';
import {StyleSheet, View} from 'react-native';

import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import {firstToUpper} from '@/utils/format';
import AngleRight from '@drawings/ic_angle_right_grey.svg';

import type {Section, SectionItem} from './sections';

const ICON_SIZE = 14;
const DISC_SIZE = 28;

export interface ProfileSectionsProps {
  sections: Section[];
  onItemPress: (item: SectionItem) => void;
}

const ProfileSectionItem = ({item, onPress}: {item: SectionItem; onPress: () => void}) => {
  const {title, icon: RowIcon, arrowIcon: Arrow = AngleRight, url} = item;
  return (
    <Touchable accessibilityRole={url ? 'link' : 'button'} onPress={onPress} style={styles.item}>
      <View style={styles.disc}>
        <RowIcon size={ICON_SIZE} />
      </View>
      <Text xsBody style={styles.title}>
        {title}
      </Text>
      <Arrow size={ICON_SIZE} />
    </Touchable>
  );
};

export const ProfileSections = ({sections, onItemPress}: ProfileSectionsProps) =>
  sections.map(({title, items}) => (
    <View key={title}>
      <Separator text={firstToUpper(title)} />
      {items.map((item, index) => (
        <Fragment key={item.title}>
          {index > 0 && <Separator />}
          <ProfileSectionItem item={item} onPress={() => onItemPress(item)} />
        </Fragment>
      ))}
    </View>
  ));

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacingTokens.SPACING_SM,
    minHeight: 48,
    paddingVertical: spacingTokens.SPACING_XS,
  },
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC_SIZE / 2,
    backgroundColor: colors.dough300,
  },
  title: {flex: 1},
});
