import 'expo';

import {createElement, useState} from 'react';
import {AppRegistry, Text} from 'react-native';

import {hideSplash} from '@/platform/splash';

// The smallest interactive page that our tools can build: `npm run bench` measures the app against it.

const Bare = () => {
  const [isPressed, setIsPressed] = useState(false);
  return createElement(Text, {onPress: () => setIsPressed(!isPressed)}, isPressed ? 'Pressed' : 'Crustline');
};

hideSplash();

AppRegistry.registerComponent('bare', () => Bare);
AppRegistry.runApplication('bare', {rootTag: document.getElementById('root')});
