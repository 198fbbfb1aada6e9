import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Separator} from '@/app/components/Separator';
import {type RowContentProps, SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {Example} from '../Example';

interface Address {
  id: number;
  text: string;
}

const addresses: Address[] = [
  {id: 1, text: 'Avenida Providencia 1208, departamento 45'},
  {id: 2, text: 'Merced 301'},
  {id: 3, text: 'Los Leones 88'},
];

const AddressRow = ({item, disabled}: RowContentProps<Address>) => (
  <View style={styles.row}>
    <Text grey300={disabled} textProps={{numberOfLines: 1}}>
      {item.text}
    </Text>
  </View>
);

const Addresses = () => {
  const [items, setItems] = useState(addresses);
  const [said, setSaid] = useState('');
  return (
    <>
      <SwipeToDeleteList
        ItemSeparatorComponent={Separator}
        data={items}
        keyExtractor={({id}) => String(id)}
        onClickItem={({text}) => setSaid(`Elegida: ${text}`)}
        onDeleteItem={async ({id, text}) => {
          setItems(items.filter(item => item.id !== id));
          setSaid(before => `${before} Borrada: ${text}`);
        }}
        renderItem={AddressRow}
        scrollEnabled={false}
      />
      <Text grey300 xxsBody style={styles.said}>
        {said}
      </Text>
    </>
  );
};

interface LineProps extends RowContentProps<Address> {
  unit: string;
}

const Line = ({item, unit, showDeleteButton, hideDeleteButton}: LineProps) => {
  const [quantity, setQuantity] = useState(1);
  const change = (next: number) => {
    if (!next) return showDeleteButton();
    hideDeleteButton();
    setQuantity(next);
  };
  return (
    <View style={[styles.row, styles.line]}>
      <Text style={styles.name}>{item.text}</Text>
      <IconButton accessibilityLabel="Menos" title="−" onPress={() => change(quantity - 1)} small secondary />
      <Text>{`${quantity} ${unit}`}</Text>
      <IconButton accessibilityLabel="Más" title="+" onPress={() => change(quantity + 1)} small secondary />
    </View>
  );
};

const lines = [
  {id: 1, text: 'Pepperoni'},
  {id: 2, text: 'Napolitana'},
];

/** The back end keeps its lines. */
const Lines = ({disabled}: {disabled?: boolean}) => {
  const [count, setCount] = useState(0);
  return (
    <>
      <SwipeToDeleteList
        data={lines}
        disabled={disabled}
        keyExtractor={({id}) => String(id)}
        onDeleteItem={async () => {
          await new Promise(resolve => setTimeout(resolve, 300));
          setCount(count + 1);
        }}
        renderItem={Line}
        scrollEnabled={false}
        swipeStyle={styles.sliding}
        unit="ud."
      />
      <Text grey300 xxsBody style={styles.said}>{`Intentos: ${count}`}</Text>
    </>
  );
};

const SwipeLists = () => (
  <>
    <Example name="Addresses" padded={false}>
      <Addresses />
    </Example>
    <Example name="Refused" padded={false}>
      <Lines />
    </Example>
    <Example name="Disabled" padded={false}>
      <Lines disabled />
    </Example>
  </>
);

export default SwipeLists;

const styles = StyleSheet.create({
  row: {justifyContent: 'center', height: 56, paddingHorizontal: 16},
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  name: {flex: 1},
  said: {paddingHorizontal: 16},
  sliding: {backgroundColor: colors.wildSand},
});
