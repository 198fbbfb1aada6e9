import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {hasCurrentUserSelector} from '@/store/auth/selectors';
import dialog from '@/store/dialog/actions';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import help from '@/store/help/actions';

import {DeleteAccountLayout} from './DeleteAccountLayout';

/** Explains what deleting the account means, and asks for confirmation. */
const DeleteAccount = () => {
  const dispatch = useDispatch();
  // Confirming signs the customer out, and a moment later the login replaces this screen.
  const isSigningOut = !useSelector(hasCurrentUserSelector);

  const openDeleteAccountDialog = () => {
    const onConfirm = () => dispatch(help.deleteAccount());
    dispatch(dialog.showDialog(getDialog(dialogNames.DELETE_ACCOUNT)(onConfirm)));
  };

  return <DeleteAccountLayout loading={isSigningOut} openDeleteAccountDialog={openDeleteAccountDialog} />;
};

export default DeleteAccount;
