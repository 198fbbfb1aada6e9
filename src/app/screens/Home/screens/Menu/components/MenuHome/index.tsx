import {memo, useCallback, useDeferredValue} from 'react';
import {ScrollView, type ScrollViewProps, StyleSheet} from 'react-native';

import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {promotedPromotionsSelector} from '@/store/menu/selectors';
import type {Banner} from '@/store/menu/types';
import {navigateToRoute} from '@/store/nav/helpers';

import {openBanner} from '../../banners';
import {useKeptPlace} from '../../useKeptPlace';
import {BannersCarousel} from '../BannersCarousel';
import {useBanners} from '../BannersCarousel/useBanners';
import {FeaturedPromotions} from '../FeaturedPromotions';

import {AccountOverview} from './AccountOverview';
import {ExploreMenuGrid} from './ExploreMenuGrid';
import {GiftCardBanner} from './GiftCardBanner';

interface Props extends Pick<ScrollViewProps, 'refreshControl'> {
  handleScrollToSection: (identifier: string) => void;
}

/** The first section of the menu. */
export const MenuHome = memo(function MenuHome({handleScrollToSection, refreshControl}: Props) {
  const dispatch = useDispatch();
  const banners = useBanners();
  const promotedPromotions = useSelector(promotedPromotionsSelector);
  const sellsGiftCards = useSelector(({settings}) => settings.settings.giftCardsActive);
  const areSettingsLoading = useSelector(({settings}) => Boolean(settings.settingsLoading));
  const hasGiftCardPlace = useKeptPlace(sellsGiftCards ?? areSettingsLoading);
  const handleBannerPress = useCallback((banner: Banner) => dispatch(openBanner(banner)), [dispatch]);
  // What is below the fold doesn't hold up the first frame.
  const hasRest = useDeferredValue(true, false);

  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={refreshControl}
      showsVerticalScrollIndicator={false}
    >
      {banners && <BannersCarousel data={banners} onBannerPress={handleBannerPress} />}
      {hasGiftCardPlace && (
        <GiftCardBanner isHidden={!sellsGiftCards} goToGiftCard={() => navigateToRoute(dispatch, 'GiftCard')} />
      )}
      <AccountOverview />
      {hasRest && (
        <>
          <FeaturedPromotions promotions={promotedPromotions} scrollToSection={handleScrollToSection} />
          <ExploreMenuGrid onPress={handleScrollToSection} />
        </>
      )}
    </ScrollView>
  );
});

const {SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({content: {gap: SPACING_LG, paddingBottom: SPACING_LG}});
