import {useRef, useState} from 'react';

import {accessibleNames} from '@/app/components/accessibleNames';
import {useDispatch} from '@/app/useDispatch';
import type {PickedImage} from '@/platform/photos.types';
import help from '@/store/help/actions';
import type {Attachment} from '@/store/help/types';
import {LATE, within} from '@/utils/within';

interface Upload {
  /** The photo's, once it has been read. */
  name: string;
  result: Promise<Attachment[] | null>;
}

/** How long a message waits for its photos. An upload that has stalled may never end. */
const MAX_WAIT_MS = 30_000;

/** Uploads a message's photos as they are picked, side by side. `form` is the key of the message's screen. */
export const usePhotos = (form: string) => {
  const dispatch = useDispatch();
  const uploads = useRef(new Set<Upload>());
  const [isUploading, setUploading] = useState(false);
  const isAwaited = useRef(false);

  const add = async (photo: Promise<PickedImage | null>) => {
    const upload: Upload = {
      name: accessibleNames.image,
      result: dispatch(help.sendAttachment(photo, {form, isBeingSent: () => isAwaited.current})),
    };
    photo.then(
      image => (upload.name = image?.fileName ?? upload.name),
      () => {},
    );
    uploads.current.add(upload);
    setUploading(true);
    await upload.result;
    uploads.current.delete(upload);
    setUploading(uploads.current.size > 0);
  };

  /** Waits for the uploads, but not for ever. Resolves to the message's photos, and the names of those that are missing. */
  const collect = async () => {
    const uploaded = dispatch((_dispatch, getState) => getState().help.attachments);
    const awaited = [...uploads.current];
    isAwaited.current = true;
    const results = await Promise.all(awaited.map(({result}) => within(MAX_WAIT_MS, () => result)));
    isAwaited.current = false;
    const added = results.map(photos => (photos === LATE ? null : photos));
    return {
      photos: [...uploaded, ...added.flatMap(photos => photos ?? [])],
      missing: awaited.filter((_upload, index) => !added[index]).map(({name}) => name),
    };
  };

  return {isUploading, add, collect};
};
