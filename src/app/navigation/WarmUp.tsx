import {Activity, memo, useState} from 'react';
import {createPortal} from 'react-dom';

import {ErrorBoundary} from '@/app/components/ErrorBoundary';
import {getProductCard} from '@/app/screens/Home/screens/Menu/openers';
import ModalScreen from '@/app/screens/ModalScreen';
import {useSelector} from '@/app/useSelector';
import {isPizza} from '@/utils/products';

import {RisingCard} from './RisingCard';
import {useScreenNavigation} from './screenNavigation';

const ProductCard = () => {
  const navigation = useScreenNavigation();
  const item = useSelector(({menu}) =>
    menu.menuList.find(({menuableType, variants}) => !isPizza(menuableType) && variants?.length),
  );
  if (!item) return null;

  return (
    <RisingCard direction="enter" name="Modal" routeKey="">
      <ModalScreen navigation={navigation} params={getProductCard(item)} />
    </RisingCard>
  );
};

/**
 * A component's first render costs several times as much as later ones: its modules run and its styles become CSS. This
 * pays that for a product's card before the first press, outside the page, at idle priority and without running effects.
 * Memoised, or each navigation would render the card again and delay the screen that it opens.
 */
export const WarmUp = memo(function WarmUp() {
  const [offPage] = useState(() => document.createElement('div'));
  return (
    <ErrorBoundary fallback={() => null}>
      <Activity mode="hidden">{createPortal(<ProductCard />, offPage)}</Activity>
    </ErrorBoundary>
  );
});
