import 'expo';
import '@/config/i18n';

import {AppRegistry} from 'react-native';

import {loadFonts} from '@/app/styles/loadFonts';
import {hideSplash} from '@/platform/splash';

import {Catalogue} from './Catalogue';

void loadFonts();
hideSplash();

AppRegistry.registerComponent('catalogue', () => Catalogue);
AppRegistry.runApplication('catalogue', {rootTag: document.getElementById('root')});
