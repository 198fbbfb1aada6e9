import {Linking} from 'react-native';

export const openSettings: (() => void) | null = () => void Linking.openSettings().catch(() => undefined);
