import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CustomDropdown} from '@/app/components/CustomDropdown';
import {ResultsList} from '@/app/components/ResultsList';
import {RoundCheckbox} from '@/app/components/RoundCheckbox';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import IconPizza from '@drawings/icon-pizza.svg';

import {Example} from '../Example';

const names = ['Margarita', 'Pepperoni', 'Hawaiana', 'Cuatro quesos', 'Vegetariana', 'Napolitana'];
const specialties = [...names, ...names].map((name, id) => ({id, name}));

const Specialties = ({count}: {count: number}) => {
  const [chosen, setChosen] = useState('Elige una especialidad');
  return (
    <CustomDropdown
      closeOnOverlayPress
      items={specialties.slice(0, count)}
      leftIcon={IconPizza}
      onSelectItem={({name}) => setChosen(name)}
      selectedOption={chosen}
    />
  );
};

const kinds = [
  {id: 'home', title: 'Casa'},
  {id: 'work', title: 'Trabajo'},
  {id: 'other', title: 'Otro'},
];

const Kinds = () => {
  const [chosen, setChosen] = useState('work');
  return <ResultsList items={kinds} onPress={({id}) => setChosen(id)} selectedId={chosen} />;
};

const articles = [
  {id: 1, sectionId: 1, title: '¿Cómo puedo cambiar mi pedido si ya lo pagué?', sectionName: 'Pedidos'},
  {id: 2, sectionId: 2, title: 'Horarios', sectionName: 'Locales'},
];

const Balance = () => {
  const [isOn, setOn] = useState(false);
  return (
    <View style={styles.row}>
      <RoundCheckbox accessibilityLabel="Usar saldo" onPress={() => setOn(!isOn)} selected={isOn} />
      <Text>Usar saldo</Text>
    </View>
  );
};

const Choices = () => (
  <>
    <Example background={colors.wildSand} name="CustomDropdown">
      <Specialties count={3} />
      <Specialties count={12} />
    </Example>
    <Example name="ResultsList">
      <View style={styles.kinds}>
        <Kinds />
      </View>
      <View style={styles.articles}>
        <ResultsList items={articles} onPress={() => {}} showIcon />
      </View>
    </Example>
    <Example name="RoundCheckbox">
      <Balance />
      <View style={styles.row}>
        <RoundCheckbox accessibilityLabel="Libre" />
        <RoundCheckbox accessibilityLabel="Elegida" selected />
        <RoundCheckbox accessibilityLabel="Ocupada" loading />
        <RoundCheckbox accessibilityLabel="Elegida y ocupada" loading selected />
      </View>
    </Example>
  </>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  kinds: {height: 200},
  articles: {height: 190},
});

export default Choices;
