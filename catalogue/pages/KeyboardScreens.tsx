import {StyleSheet, View} from 'react-native';

import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {colors} from '@/app/styles';
import Pizza from '@drawings/pizza.svg';

import {Example} from '../Example';

const lines = Array.from({length: 12}, (_line, index) => <TextField key={index} placeholder={`Campo ${index + 1}`} />);

const KeyboardScreens = () => (
  <>
    <Example name="Short content" padded={false}>
      <View style={styles.screen}>
        <KeyboardAwareScreen keyboardShouldPersistTaps="handled" primaryBtn scrollable showButton>
          <TextField placeholder="Nombre" />
        </KeyboardAwareScreen>
      </View>
    </Example>
    <Example name="Long content over an image" padded={false}>
      <View style={styles.screen}>
        <KeyboardAwareScreen
          bottomFixedComponent={
            <Text style={styles.total} xsBodyBold>
              Total $ 9.990
            </Text>
          }
          backgroundColor={colors.white}
          defaultImage={Pizza}
          keyboardShouldPersistTaps="handled"
          scrollable
          showButton
          showOverflowHeader
        >
          <View style={styles.belowPicture}>{lines}</View>
        </KeyboardAwareScreen>
      </View>
    </Example>
  </>
);

const styles = StyleSheet.create({
  screen: {height: 480},
  total: {padding: 16},
  belowPicture: {paddingTop: 200, paddingHorizontal: 16},
});

export default KeyboardScreens;
