import {useState} from 'react';

import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';

import {CouponsList} from './CouponsList';

/** The coupons that the member has used, loaded page by page. */
const MyCoupons = () => {
  const dispatch = useDispatch();
  const coupons = useSelector(state => state.auth.coupons?.page);
  const nextPage = useSelector(state => state.auth.coupons?.nextPage);
  const loading = useSelector(state => state.auth.couponsLoading);
  const error = useSelector(state => state.auth.couponsError);
  const [isPaging, setPaging] = useState(false);

  useBeforePaintEffect(() => {
    void dispatch(auth.getCoupons());
  }, [dispatch]);

  const loadNextPage = () => {
    if (!nextPage || loading) return;
    setPaging(true);
    void dispatch(auth.getCoupons(nextPage));
  };

  return (
    <CouponsList
      coupons={coupons}
      error={error}
      // The list reports its end at every change of length, which would retry a failed page for ever.
      handleEndReached={() => error || loadNextPage()}
      handleError={isPaging ? loadNextPage : () => void dispatch(auth.getCoupons())}
      isPaging={isPaging}
      loading={loading}
    />
  );
};

export default MyCoupons;
