import 'expo';

import {createElement} from 'react';
import {AppRegistry, Text} from 'react-native';

// The least that these tools can show: `npm run bench` measures the app against it.

const Bare = () => createElement(Text, null, 'Crustline');

AppRegistry.registerComponent('bare', () => Bare);
AppRegistry.runApplication('bare', {rootTag: document.getElementById('root')});
