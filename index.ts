import 'expo/src/Expo.fx';

import {createElement} from 'react';
import {AppRegistry, Platform, Text} from 'react-native';

import {BUILD_COUNTRY} from '@/config/country';

AppRegistry.registerComponent('crustline', () => () => createElement(Text, null, `Crustline ${BUILD_COUNTRY}`));

if (Platform.OS === 'web') AppRegistry.runApplication('crustline', {rootTag: document.getElementById('root')});
