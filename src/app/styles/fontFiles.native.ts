export {Asap_400Regular as regular} from '@expo-google-fonts/asap/400Regular';
export {Asap_700Bold as bold} from '@expo-google-fonts/asap/700Bold';
export {CabinCondensed_600SemiBold as condensed} from '@expo-google-fonts/cabin-condensed/600SemiBold';
