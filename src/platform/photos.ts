import type {PickPhoto} from './photos.types';

// Phones take photos of up to 12 MB, and the help desk refuses more than 5.
const MAX_BYTES = 5_000_000;
const MAX_SIDE = 3000;
const QUALITY = 0.8;

const shrink = async (photo: Blob): Promise<Blob> => {
  const image = await createImageBitmap(photo);
  const scale = Math.min(1, MAX_SIDE / Math.max(image.width, image.height));
  const canvas = new OffscreenCanvas(image.width * scale, image.height * scale);
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.convertToBlob({type: 'image/jpeg', quality: QUALITY});
};

const toBase64 = (photo: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error!);
    reader.readAsDataURL(photo);
  });

const read = async (file: File) => {
  const smaller = file.size > MAX_BYTES ? await shrink(file).catch(() => null) : null;
  return {
    fileName: smaller ? file.name.replace(/\.\w+$/, '.jpg') : file.name,
    data: await toBase64(smaller ?? file),
  };
};

// Safari may drop an input that nothing refers to before it reports the choice.
let input: HTMLInputElement;

export const pickPhoto: PickPhoto = onPick => {
  input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.onchange = () => {
    const [file] = input.files ?? [];
    if (file) onPick(read(file));
  };
  input.click();
};
