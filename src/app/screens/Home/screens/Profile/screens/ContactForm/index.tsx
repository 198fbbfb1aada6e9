import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {strings} from '@/app/screens/Home/screens/Profile/texts';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {strings as home} from '@/config/texts/home';
import {pickPhoto} from '@/platform/photos';
import dialog from '@/store/dialog/actions';
import {simple} from '@/store/dialog/simple';
import {showFailureMessage} from '@/store/failure';
import help from '@/store/help/actions';
import type {Attachment} from '@/store/help/types';
import {watchSession} from '@/store/sessionChanges';

import {ContactFormView} from './ContactFormView';
import {toMessage, type Values} from './form';
import {usePhotos} from './usePhotos';

/** Writes to the help desk. A message that is being sent still arrives, with its photos, if the customer leaves. */
const ContactForm = ({navigation}: ScreenProps<'ContactForm'>) => {
  const dispatch = useDispatch();
  const {store, attachments} = useSelectorWhileOpen(state => ({
    store: state.help.contactFormStore,
    attachments: state.help.attachments,
  }));
  const form = navigation.state.key;
  const photos = usePhotos(form);
  const [isSending, setSending] = useState(false);

  // An earlier message may have left its photos and its store.
  useBeforePaintEffect(() => {
    dispatch(help.cleanAttachments());
    dispatch(help.setContactFormStore(null));
  }, [dispatch]);

  const send = useOneAtATime(async (values: Values) => {
    setSending(true);
    // The photos can take long enough for somebody else to sign in, and what became of the message isn't theirs to read.
    const hasSenderLeft = watchSession();
    const {photos: uploaded, missing} = await photos.collect();
    const message = {...toMessage(values), store: store?.zendeskId, attachments: uploaded};
    const onFailure = (reason: string) => !hasSenderLeft() && dispatch(showFailureMessage(reason));
    const {ok} = await dispatch(help.submitContactForm(message, {form, onFailure}));
    if (ok && missing.length && !hasSenderLeft()) {
      const notice = simple({message: strings.SENT_WITHOUT_PHOTOS(missing.join(', ')), acceptText: home.ACCEPT()});
      dispatch(dialog.showDialogs([notice]));
    }
    setSending(false);
  });

  return (
    <ContactFormView
      attachments={attachments}
      isSending={isSending}
      isUploading={photos.isUploading}
      onAddImage={() => pickPhoto(photos.add)}
      onChooseStore={() => navigation.navigate('FindStores')}
      onRemoveImage={async (attachment: Attachment) => dispatch(help.removeAttachment(attachment))}
      onSend={send}
      storeName={store?.name}
    />
  );
};

export default ContactForm;
