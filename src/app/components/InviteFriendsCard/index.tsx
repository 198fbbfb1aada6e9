import type {StyleProp, ViewStyle} from 'react-native';

import {InviteFriendsCardView} from './InviteFriendsCardView';
import {useInvitation} from './useInvitation';

interface Props {
  /** Confirms that the invitation was copied. */
  triggerToast: () => void;
  headingStyle?: StyleProp<ViewStyle>;
  customStyles?: StyleProp<ViewStyle>;
}

/** The member's invitation code with the ways to share it. Renders nothing for a member without a code. */
export const InviteFriendsCard = ({triggerToast, ...styles}: Props) => {
  const invitation = useInvitation(triggerToast);
  return invitation && <InviteFriendsCardView {...invitation} {...styles} />;
};
