import account from './account';
import addresses from './addresses';
import cards from './cards';
import deepLinks from './deepLinks';
import login from './login';
import logout from './logout';
import signInHere from './signInHere';
import startUp from './startUp';

export {actions, targets} from './actionTypes';

export const actionCreators = {
  ...startUp,
  ...login,
  ...logout,
  ...account,
  ...addresses,
  ...cards,
  ...deepLinks,
  ...signInHere,
};

export default actionCreators;
