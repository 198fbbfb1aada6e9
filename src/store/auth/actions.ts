import addresses from './addresses';
import cards from './cards';
import deepLinks from './deepLinks';
import logout from './logout';
import member from './member';
import signInHere from './signInHere';
import startUp from './startUp';

export {actions, targets} from './actionTypes';

export const actionCreators = {
  ...startUp,
  ...logout,
  ...member,
  ...addresses,
  ...cards,
  ...deepLinks,
  ...signInHere,
};

export default actionCreators;
