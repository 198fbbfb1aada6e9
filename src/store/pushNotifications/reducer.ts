import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actions';
import {hasUserInteraction} from './selectors';
import type {Notification} from './types';

interface PushValues {
  unreadNotifications: Notification[];
  readNotifications: Notification[];
  token: string | null;
  /** The back end's response to the last registration. */
  user: unknown;
}

const values: PushValues = {unreadNotifications: [], readNotifications: [], token: null, user: null};

const initialState = withRequests(values, ['unreadNotifications', 'readNotifications', 'token']);

export default createSliceReducer(initialState, actions, {
  handlers: {
    [actions.NOTIFICATION_RECEIVED]: ({unreadNotifications: unread, readNotifications: read}, {payload}) => {
      const {notification} = payload as {notification: Notification};
      return {
        unreadNotifications: notification.userInteraction
          ? unread.filter(({id}) => id !== notification.id)
          : [...unread, notification],
        readNotifications: hasUserInteraction(notification) ? [...read, notification] : read,
      };
    },
  },
});
