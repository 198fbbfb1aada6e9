import {actionsOf} from '../actionsOf';
import type {Store} from '../delivery/types';
import {showFailureMessage} from '../failure';
import {findRoute, getPlace} from '../nav/model';
import type {PlainAction, RootState} from '../types';

import {actions} from './actions';
import {normalizeAttachment} from './normalisers';
import * as helpCenterService from './service';
import type {Attachment, PickedImage} from './types';

const {fetching, set, update} = actionsOf<RootState['help']>();

/** Uploads an image for the message being written. It is dropped if the customer has left that message meanwhile. */
const sendAttachment = (image: PickedImage) =>
  fetching({
    type: actions.SEND_ATTACHMENT,
    target: 'attachment',
    service: helpCenterService.sendAttachment,
    payload: image,
    isStale: ({nav}, _image, atStart) => !findRoute(nav, getPlace(atStart.nav)),
    successSelector: ({data}) => normalizeAttachment(data!.upload),
    injections: {
      withPostSuccess: (dispatch, _response, {help}) =>
        dispatch(update(actions.ADD_ATTACHMENT, 'attachments', help.attachment)),
      withPostFailure: (dispatch, {data}) => {
        const {description} = (data ?? {}) as {description?: string};
        dispatch(showFailureMessage(description));
      },
    },
  });

const removeAttachment = ({token}: Attachment): PlainAction => update(actions.REMOVE_ATTACHMENT, 'attachments', token);

const cleanAttachments = (): PlainAction => update(actions.CLEAN_ATTACHMENTS, 'attachments');

const setContactFormStore = (store: Store | null): PlainAction =>
  set(actions.SET_CONTACT_FORM_STORE, 'contactFormStore', store);

/** What only the contact form and its store finder need. */
export default {sendAttachment, removeAttachment, cleanAttachments, setContactFormStore};
