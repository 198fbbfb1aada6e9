import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {Example} from '../Example';

const Section = ({startsCollapsed = false, shouldAnimate}: {startsCollapsed?: boolean; shouldAnimate?: boolean}) => {
  const [collapsed, setCollapsed] = useState(startsCollapsed);
  const [count, setCount] = useState(3);
  const [ended, setEnded] = useState(startsCollapsed ? 'Cerrado' : '');
  return (
    <>
      <IconButton
        small
        secondary
        onPress={() => setCollapsed(!collapsed)}
        title={collapsed ? 'Mostrar ingredientes' : 'Ocultar ingredientes'}
      />
      <Collapsible
        collapseCallback={() => setEnded('Cerrado')}
        collapsed={collapsed}
        expandCallback={() => setEnded('Abierto')}
        shouldAnimate={shouldAnimate}
      >
        <View style={styles.content}>
          {['Aceituna', 'Jamón', 'Champiñón', 'Piña', 'Tomate'].slice(0, count).map(name => (
            <Text key={name}>{name}</Text>
          ))}
          <IconButton link onPress={() => setCount(count + 1)} small title="Otro" />
        </View>
      </Collapsible>
      <Text grey300 xxsLabel>
        {ended || '…'}
      </Text>
    </>
  );
};

const Collapsibles = () => (
  <>
    <Example name="Grows">
      <Section />
    </Example>
    <Example name="Stands open">
      <Section shouldAnimate={false} />
    </Example>
    <Example name="Closed">
      <Section startsCollapsed />
    </Example>
  </>
);

export default Collapsibles;

const styles = StyleSheet.create({content: {padding: 12, gap: 4, backgroundColor: colors.wildSand}});
