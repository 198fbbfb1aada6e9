import type {ComponentProps} from 'react';

import {Announcement} from './Announcement';
import {Text} from './Text';

interface Props extends ComponentProps<typeof Text> {
  children?: string;
}

/** The heading that tells customers which screen they are on. */
export const ScreenTitle = ({children, textProps, ...look}: Props) => (
  <>
    <Announcement namesScreen>{children}</Announcement>
    <Text center mHeading {...look} textProps={{role: 'heading', ...textProps}}>
      {children}
    </Text>
  </>
);
