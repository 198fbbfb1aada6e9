import type {PickedImage} from '@/platform/photos.types';
import {getProblemMessage} from '@/utils/errors';

import {actionsOf} from '../actionsOf';
import type {Store} from '../delivery/types';
import {showFailureMessage} from '../failure';
import {isStaleResponse} from '../fetching';
import {findRoute} from '../nav/model';
import type {PlainAction, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {normalizeAttachment} from './normalisers';
import * as helpCenterService from './service';
import type {Attachment} from './types';

const {fetching, set, update} = actionsOf<RootState['help']>();

/** A message that is being written, or sent. */
export interface Message {
  /** The key of its screen. */
  form: string;
  /** It still needs its photos when the customer leaves the screen. */
  isBeingSent: () => boolean;
}

const isGivenUp = ({nav}: RootState, {form, isBeingSent}: Message) => !findRoute(nav, form) && !isBeingSent();

/** Whoever has left the form reads which photos are missing once the message has been sent. */
const showUploadFailure =
  ({form}: Message, reason?: string | null): Thunk =>
  (dispatch, getState) => {
    if (findRoute(getState().nav, form)) dispatch(showFailureMessage(reason));
  };

const upload = (image: PickedImage, message: Message) =>
  fetching({
    type: actions.SEND_ATTACHMENT,
    service: helpCenterService.sendAttachment,
    payload: image,
    isStale: state => isGivenUp(state, message),
    successSelector: ({data}) => normalizeAttachment(data!.upload),
  });

/**
 * Uploads a photo for a message as soon as it has been read. Resolves to what has been attached, which is nothing if no
 * photo was chosen, or to null after a failure.
 */
const sendAttachment =
  (photo: Promise<PickedImage | null>, message: Message): Thunk<Promise<Attachment[] | null>> =>
  async (dispatch, getState) => {
    const image = await photo.catch(() => undefined);
    if (image === null) return [];
    if (isGivenUp(getState(), message)) return null;
    if (!image?.data) {
      dispatch(showUploadFailure(message));
      return null;
    }
    const response = await dispatch(upload(image, message));
    if (response.ok) {
      const attachment = normalizeAttachment(response.data!.upload);
      if (findRoute(getState().nav, message.form)) dispatch(update(actions.ADD_ATTACHMENT, attachment));
      return [attachment];
    }
    const {description} = (response.data ?? {}) as {description?: string};
    if (!isStaleResponse(response))
      dispatch(showUploadFailure(message, description ?? getProblemMessage(response.problem)));
    return null;
  };

const removeAttachment = ({token}: Attachment): PlainAction => update(actions.REMOVE_ATTACHMENT, token);

const cleanAttachments = (): PlainAction => update(actions.CLEAN_ATTACHMENTS);

const setContactFormStore = (store: Store | null): PlainAction => set(actions.SET_CONTACT_FORM_STORE, store);

/** What only the contact form and its store finder need. */
export default {sendAttachment, removeAttachment, cleanAttachments, setContactFormStore};
