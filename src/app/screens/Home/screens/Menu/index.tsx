import {useCallback, useEffect, useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {needsAddressSelector} from '@/store/delivery/selectors';
import menu from '@/store/menu/actions';
import {IDENTIFIER} from '@/store/menu/sections';
import {menuSectionsSelector} from '@/store/menu/selectors';
import settings from '@/store/settings/actions';

import {MenuView} from './MenuView';
import {useMenuLink} from './useMenuLink';
import {useMenuLoad} from './useMenuLoad';
import {useReplay} from './useReplay';

/** The first tab, where every order begins. */
const MenuContainer = ({params: {queryParams}}: ScreenProps<'Menu'>) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const sections = useSelector(menuSectionsSelector);
  const needsAddress = useSelector(needsAddressSelector);
  const [activeSection, setActiveSection] = useState<string>(IDENTIFIER.HOME);
  const {status, retry} = useMenuLoad();

  useEffect(() => {
    if (isFocused) dispatch(menu.resetProductMakers());
  }, [dispatch, isFocused]);

  useMenuLink({queryParams, status, onSection: setActiveSection});
  useReplay();

  const reload = useCallback(() => {
    void dispatch(settings.reloadFailedSettings());
    dispatch(menu.reloadMenu());
  }, [dispatch]);

  return (
    <MenuView
      activeSection={activeSection}
      handleConnectivity={retry}
      needsAddress={needsAddress}
      sections={sections}
      status={status}
      onRefresh={reload}
      onSection={setActiveSection}
    />
  );
};

export default MenuContainer;
