import {useEffect, useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import {showTutorialSelector} from '@/store/auth/selectors';

/** Whether the tutorial is due. The store's flag counts only once it has been read anew: closing doesn't clear it. */
export const useTutorial = (): boolean => {
  const dispatch = useDispatch();
  const {showTutorial, userId} = useSelector(showTutorialSelector);
  const [isRead, setRead] = useState(false);

  useEffect(() => {
    void dispatch(auth.getReadTutorial(userId)).then(() => setRead(true));
  }, [dispatch, userId]);

  return isRead && showTutorial;
};
