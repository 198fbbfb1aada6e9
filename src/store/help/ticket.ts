import type {ContactFormValues} from './types';

/** The help desk's field ids, the same in every country. */
const FIELDS = {
  phone: 114098725674,
  store: 360007435214,
  receiptNumber: 114098697193,
  description: 114096562673,
  email: 360001637513,
  name: 114098725514,
  contactMotive: 360006507473,
} as const;

/** A message in the help desk's format. A field without a value is sent with only its id. */
export const formatContactForm = (values: ContactFormValues) => {
  const {name, email, description, attachments} = values;
  return {
    request: {
      requester: {name, email},
      custom_fields: Object.entries(FIELDS).map(([field, id]) => ({id, value: values[field as keyof typeof FIELDS]})),
      subject: description,
      comment: {type: 'Comment', body: description, uploads: attachments.map(({token}) => token)},
      email_ccs: [{user_name: name, user_email: email, action: 'put'}],
    },
  };
};

export type ContactTicket = ReturnType<typeof formatContactForm>;
