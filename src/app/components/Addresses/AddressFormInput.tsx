import type {ComponentProps} from 'react';

import {TextField} from '@/app/components/TextField';

/** A field for the details of an address. */
export const AddressFormInput = (props: ComponentProps<typeof TextField>) => (
  <TextField autoCapitalize="none" deactivateIconColor maxLength={100} {...props} />
);
