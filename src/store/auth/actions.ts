import account from './account';
import addresses from './addresses';
import cards from './cards';
import companies from './companies';
import deepLinks from './deepLinks';
import login from './login';
import logout from './logout';
import signInHere from './signInHere';
import startUp from './startUp';
import usedCoupons from './usedCoupons';

export {actions, targets} from './actionTypes';

export const actionCreators = {
  ...startUp,
  ...login,
  ...logout,
  ...account,
  ...addresses,
  ...cards,
  ...companies,
  ...usedCoupons,
  ...deepLinks,
  ...signInHere,
};

export default actionCreators;
