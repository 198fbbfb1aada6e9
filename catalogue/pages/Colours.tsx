import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import {DEFAULT_COLORS} from '@/app/styles/textTokens';

import {Example} from '../Example';

const Swatches = ({names}: {names: string[]}) => (
  <View style={styles.swatches}>
    {names.map(name => (
      <View key={name} style={styles.swatch}>
        <View style={[styles.colour, {backgroundColor: colors[name as 'white']}]} />
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
);

const others = Object.entries(colors)
  .filter(([name, value]) => typeof value === 'string' && !(DEFAULT_COLORS as string[]).includes(name))
  .map(([name]) => name);

const Colours = () => (
  <>
    <Example name="Families">
      <Swatches names={DEFAULT_COLORS} />
    </Example>
    <Example name="Others">
      <Swatches names={others} />
    </Example>
  </>
);

export default Colours;

const styles = StyleSheet.create({
  swatches: {flexDirection: 'row', flexWrap: 'wrap'},
  swatch: {width: '20%', padding: 2},
  colour: {height: 32, borderRadius: 4, borderWidth: 1, borderColor: colors.separator},
  name: {fontSize: 9, lineHeight: 12},
});
