import {StyleSheet, View} from 'react-native';

import type {DrawingComponent} from '@/app/components/Drawing';
import {PizzaSpinner} from '@/app/components/PizzaSpinner';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {Example} from '../Example';

const files = require.context('../../assets/drawings', false, /\.svg$/);
const all = files.keys().map(file => ({
  name: file.replace(/^\.\/|\.svg$/g, ''),
  Drawing: files(file).default as DrawingComponent,
}));
const isBackground = ({name}: {name: string}) => name.startsWith('bg_');
const backgrounds = all.filter(isBackground);
const drawings = all.filter(drawing => !isBackground(drawing));

const All = ({size, color}: {size: number; color?: string}) => (
  <View style={styles.drawings}>
    {drawings.map(({name, Drawing}) => (
      <Drawing key={name} color={color} size={size} />
    ))}
  </View>
);

const Drawings = () => (
  <>
    <Example name="PizzaSpinner">
      <PizzaSpinner size={75} />
    </Example>
    <Example name="Named">
      <View style={styles.drawings}>
        {drawings.map(({name, Drawing}) => (
          <View key={name} style={styles.named}>
            <Drawing size={80} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    </Example>
    <Example name="Small">
      <All size={24} />
    </Example>
    <Example name="On green" background={colors.basil500}>
      <All color={colors.white} size={40} />
    </Example>
    <Example name="On dark" background={colors.raisinBlack}>
      <All color={colors.white} size={40} />
    </Example>
    <Example name="Behind a screen">
      <View style={styles.drawings}>
        {backgrounds.map(({name, Drawing}) => (
          <View key={name}>
            <Drawing height={280} style={styles.background} width={130} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    </Example>
  </>
);

export default Drawings;

const styles = StyleSheet.create({
  drawings: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  named: {width: 80, alignItems: 'center'},
  background: {borderWidth: 1, borderColor: colors.separator},
  name: {fontSize: 9, lineHeight: 12, textAlign: 'center'},
});
