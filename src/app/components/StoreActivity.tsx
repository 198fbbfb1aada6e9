import {Activity, type ActivityProps, use, useEffect} from 'react';
import {ReactReduxContext} from 'react-redux';

const Content = ({children}: Pick<ActivityProps, 'children'>) => {
  const {subscription} = use(ReactReduxContext)!;
  useEffect(() => subscription.notifyNestedSubs(), [subscription]);
  return children;
};

/** An `Activity` that shows again as the store is by then: hidden content doesn't hear of changes. */
export const StoreActivity = ({children, ...props}: ActivityProps) => (
  <Activity {...props}>
    <Content>{children}</Content>
  </Activity>
);
