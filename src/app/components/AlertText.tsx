import type {ComponentProps} from 'react';

import {Announcement} from './Announcement';
import {Text} from './Text';

interface Props extends Omit<ComponentProps<typeof Text>, 'textProps'> {
  children?: string | null;
}

/** A line that tells what is wrong, aloud too. Renders nothing without one. */
export const AlertText = ({children, ...look}: Props) =>
  children ? (
    <>
      <Announcement>{children}</Announcement>
      <Text {...look} textProps={{role: 'alert'}}>
        {children}
      </Text>
    </>
  ) : null;
