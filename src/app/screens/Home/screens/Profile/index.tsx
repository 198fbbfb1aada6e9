import {Loader} from '@/app/components/Loader';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {getCodePushVersion} from '@/platform/updates';
import {openWebPage} from '@/platform/webPage';
import auth from '@/store/auth/actions';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import dialog from '@/store/dialog/actions';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {pointsLeftSelector} from '@/store/loyalties/selectors';
import {shouldShowMemberGetMember, showElectronicbill} from '@/store/settings/flags';

import {ProfileView} from './ProfileView';
import {getProfileSections, type SectionItem} from './sections';

/** The account menu of a member or a guest. */
const Profile = ({navigation}: ScreenProps<'Profile'>) => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const isLoggedUser = useSelector(isLoggedUserSelector);
  const points = useSelector(pointsLeftSelector);
  const showsCompanies = useFlag(showElectronicbill);
  const showsInvitation = useFlag(shouldShowMemberGetMember);

  const handleLogout = useOneAtATime(async () => {
    if (await dispatch(auth.confirmLosingOrder())) await dispatch(auth.logout());
  });

  // The account is gone a moment before the login replaces this tab.
  if (!user) return <Loader />;

  const handlePointsPress = () => {
    if (isLoggedUser) navigation.navigate('Points');
    else dispatch(dialog.showDialog(getDialog(dialogNames.LOG_GUEST_USER)('SignUp', user)));
  };

  const handleItemPress = ({url, route}: SectionItem) => {
    if (url) void openWebPage(url);
    if (route) navigation.navigate(route);
  };

  return (
    <ProfileView
      isLoggedUser={isLoggedUser}
      name={user.name}
      onItemPress={handleItemPress}
      onLogout={handleLogout}
      onPointsPress={handlePointsPress}
      onSettingsPress={() => navigation.navigate('AccountConfiguration')}
      points={points}
      sections={getProfileSections(isLoggedUser, showsCompanies)}
      showsInvitation={showsInvitation}
      updateLabel={getCodePushVersion()}
    />
  );
};

export default Profile;
