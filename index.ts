// Order matters: monitoring must load first, and the texts must be merged before any is read.
import 'expo';
import '@/app/start/performanceAgent';
import '@/config/i18n';
import '@/app/start/monitoring';
import '@/app/start/fonts';
import '@/app/start/settings';

import {AppRegistry, Platform} from 'react-native';

import {AppRoot} from '@/app/AppRoot';
import {keepSplash} from '@/platform/splash';

keepSplash();

AppRegistry.registerComponent('crustline', () => AppRoot);

if (Platform.OS === 'web') AppRegistry.runApplication('crustline', {rootTag: document.getElementById('root')});
