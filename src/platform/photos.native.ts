import {launchImageLibraryAsync} from 'expo-image-picker';

import type {PickPhoto} from './photos.types';

// The picker makes a JPEG of every photo. At full quality it has up to 12 MB, and the help desk refuses more than 5.
const QUALITY = 0.5;
const UNNAMED = 'imagen';

const pick = async () => {
  const {assets} = await launchImageLibraryAsync({base64: true, quality: QUALITY});
  const [photo] = assets ?? [];
  if (!photo) return null;
  const name = photo.fileName?.replace(/\.\w+$/, '') || UNNAMED;
  return {fileName: `${name}.jpg`, data: photo.base64 ?? ''};
};

let isOpen = false;

export const pickPhoto: PickPhoto = onPick => {
  // On iOS, opening a second picker would leave the first one's promise pending for ever.
  if (isOpen) return;
  isOpen = true;
  onPick(
    pick().finally(() => {
      isOpen = false;
    }),
  );
};
