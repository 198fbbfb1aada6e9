export interface PickedImage {
  fileName: string;
  /** Its bytes, in Base64; an empty string if there are none. */
  data: string;
}

/** Opens the photo gallery. `onPick` gets a photo that may still have to be read, and null if none was chosen after all. */
export type PickPhoto = (onPick: (photo: Promise<PickedImage | null>) => void) => void;
