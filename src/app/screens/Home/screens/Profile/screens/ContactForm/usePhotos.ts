import {useRef, useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import type {PickedImage} from '@/platform/photos.types';
import attachments from '@/store/help/attachmentActions';
import type {Attachment} from '@/store/help/types';

/** Uploads a message's photos as they are picked, side by side. `form` is the key of the message's screen. */
export const usePhotos = (form: string) => {
  const dispatch = useDispatch();
  const uploads = useRef(new Set<Promise<Attachment[] | null>>());
  const [isUploading, setUploading] = useState(false);
  const isAwaited = useRef(false);

  const add = async (photo: Promise<PickedImage | null>) => {
    const upload = dispatch(attachments.sendAttachment(photo, {form, isBeingSent: () => isAwaited.current}));
    uploads.current.add(upload);
    setUploading(true);
    await upload;
    uploads.current.delete(upload);
    setUploading(uploads.current.size > 0);
  };

  /** Waits for the uploads. Resolves to all photos of the message, or to null if one of them has just failed. */
  const collect = async (): Promise<Attachment[] | null> => {
    const uploaded = dispatch((_dispatch, getState) => getState().help.attachments);
    isAwaited.current = true;
    const awaited = await Promise.all(uploads.current);
    isAwaited.current = false;
    return awaited.every(photos => photos !== null) ? [...uploaded, ...awaited.flat()] : null;
  };

  return {isUploading, add, collect};
};
