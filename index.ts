// The order counts: monitoring sees everything after it, and no text is read before the texts are merged.
import 'expo';
import '@/app/start/performanceAgent';
import '@/config/i18n';
import '@/app/start/monitoring';

import {AppRegistry, Platform} from 'react-native';

import {AppRoot} from '@/app/AppRoot';
import {loadFonts} from '@/app/styles/loadFonts';
import {keepSplash} from '@/platform/splash';

keepSplash();
void loadFonts();

AppRegistry.registerComponent('crustline', () => AppRoot);

if (Platform.OS === 'web') AppRegistry.runApplication('crustline', {rootTag: document.getElementById('root')});
