import account from './account';
import addresses from './addresses';
import cards from './cards';
import {createCompany, deleteCompany, editCompany, getCompanies} from './companies';
import deepLinks from './deepLinks';
import login from './login';
import logout from './logout';
import member from './member';
import savedAddresses from './savedAddresses';
import signInHere from './signInHere';
import startUp from './startUp';
import {getCoupons} from './usedCoupons';

export {actions, targets} from './actionTypes';

export const actionCreators = {
  ...startUp,
  ...logout,
  ...member,
  ...addresses,
  ...cards,
  ...deepLinks,
  ...signInHere,
  ...login,
  ...account,
  ...savedAddresses,
  getCompanies,
  createCompany,
  editCompany,
  deleteCompany,
  getCoupons,
};

export default actionCreators;
