import {StyleSheet, View} from 'react-native';

import {DrawingComponent} from '@/app/components/Drawing';
import {PizzaSpinner} from '@/app/components/PizzaSpinner';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {Example} from '../Example';

const files = require.context('../../assets/drawings', false, /\.svg$/);
const drawings = files.keys().map(file => ({
  name: file.replace(/^\.\/|\.svg$/g, ''),
  Drawing: files(file).default as DrawingComponent,
}));

const All = ({size}: {size: number}) => (
  <View style={styles.drawings}>
    {drawings.map(({name, Drawing}) => (
      <Drawing key={name} size={size} />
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
      <All size={40} />
    </Example>
    <Example name="On dark" background={colors.raisinBlack}>
      <All size={40} />
    </Example>
  </>
);

export default Drawings;

const styles = StyleSheet.create({
  drawings: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  named: {width: 80, alignItems: 'center'},
  name: {fontSize: 9, lineHeight: 12, textAlign: 'center'},
});
