import {
  memo,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {ScrollView, type ScrollViewProps, StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {LoadingWrapper} from '@/app/components/LoadingWrapper';
import {RefreshControl} from '@/app/components/RefreshControl';
import {StoreActivity} from '@/app/components/StoreActivity';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import {lazyComponent} from '@/app/components/lazyComponent';
import {ScreenKey} from '@/app/navigation/screenNavigation';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {t} from '@/config/texts';
import {findSection, IDENTIFIER} from '@/store/menu/sections';
import type {MenuSection} from '@/store/menu/types';
import {isShown} from '@/store/nav/model';

import {EnterAddressButton} from './components/EnterAddressButton';
import {MenuHeader} from './components/MenuHeader';
import {MenuHome} from './components/MenuHome';
import {MenuItemList} from './components/MenuItemList';
import {preloadIllustrations} from './components/MenuItemList/MenuSectionHeader';
import {NoResultsCard} from './components/NoResultsCard';
import {SectionTabs} from './components/SectionTabs';
import {FORNO_POINTS_KEY} from './layout';
import {strings} from './texts';
import type {MenuStatus} from './useMenuLoad';

const MenuLoyaltySection = lazyComponent(() => import('./components/MenuLoyaltySection'));

interface Props {
  sections: MenuSection[];
  activeSection: string;
  status: MenuStatus;
  /** There is no valid address, or no store for it. */
  needsAddress: boolean;
  onSection: (identifier: string) => void;
  onRefresh: () => void;
  handleConnectivity: () => void;
}

interface SectionProps extends Pick<ScrollViewProps, 'refreshControl'> {
  list: RefObject<ScrollView | null>;
  sections: MenuSection[];
  identifier: string;
  onSection: (identifier: string) => void;
}

const Section = memo(function Section({list, sections, identifier, onSection, refreshControl}: SectionProps) {
  const section = useMemo(() => findSection(sections, identifier), [sections, identifier]);
  const listProps = {refreshControl, contentContainerStyle: styles.list};

  // Whenever it shows again.
  useLayoutEffect(() => list.current?.scrollTo({y: 0, animated: false}), [list]);

  if (identifier === IDENTIFIER.HOME) {
    return <MenuHome handleScrollToSection={onSection} refreshControl={refreshControl} />;
  }
  if (section && identifier !== FORNO_POINTS_KEY) return <MenuItemList ref={list} section={section} {...listProps} />;
  return <ScrollView {...listProps}>{section ? <MenuLoyaltySection /> : <NoResultsCard />}</ScrollView>;
});

/**
 * How many sections are ready: one more whenever the app is idle, so that a press only has to show what is there. Not while
 * the menu is covered: whoever signs in first chooses the address, which brings another menu.
 */
const useReadyCount = (total: number) => {
  const [count, setCount] = useState(0);
  const key = useContext(ScreenKey);
  const isDue = useSelector(({nav}) => count < total && isShown(nav, key));
  useEffect(() => {
    if (!isDue || !('requestIdleCallback' in globalThis)) return undefined;
    const request = requestIdleCallback(() => setCount(count + 1));
    return () => cancelIdleCallback(request);
  }, [count, isDue]);
  return count;
};

const Sections = ({sections, activeSection, status, onSection, onRefresh}: Props) => {
  useEffect(preloadIllustrations, []);
  const list = useRef<ScrollView>(null);
  const ready = sections.slice(0, useReadyCount(sections.length));
  // The active one may be gone from this store's menu, and then says so.
  const identifiers = new Set([...ready.map(({identifier}) => identifier), activeSection]);

  // Another section opens at its top by itself.
  const handleScrollToSection = useStableCallback((identifier: string) => {
    if (identifier === activeSection) list.current?.scrollTo({y: 0, animated: true});
    else onSection(identifier);
  });

  const refreshControl = useMemo(
    () => <RefreshControl refreshing={status === 'loading'} onRefresh={onRefresh} />,
    [onRefresh, status],
  );

  return (
    <>
      <SectionTabs activeSection={activeSection} scrollToSection={handleScrollToSection} sections={sections} />
      {[...identifiers].map(identifier => (
        <StoreActivity key={identifier} mode={identifier === activeSection ? 'visible' : 'hidden'}>
          <Section
            identifier={identifier}
            list={list}
            refreshControl={refreshControl}
            sections={sections}
            onSection={handleScrollToSection}
          />
        </StoreActivity>
      ))}
    </>
  );
};

export const MenuView = memo(function MenuView(props: Props) {
  const {status, needsAddress, onRefresh, handleConnectivity} = props;
  const [refreshed, setRefreshed] = useState(false);

  const handleRefresh = useCallback(() => {
    setRefreshed(true);
    onRefresh();
  }, [onRefresh]);

  return (
    <View style={styles.fill}>
      <Announcement namesScreen>{t('app:Menu')}</Announcement>
      <MenuHeader />
      <View style={styles.fill}>
        {status === 'failed' ? (
          <NetworkErrorView handleConnectivity={handleConnectivity} />
        ) : (
          <LoadingWrapper loading={status === 'loading'} refreshed={refreshed}>
            <Sections {...props} onRefresh={handleRefresh} />
            {needsAddress && <EnterAddressButton title={strings.ENTER_ADDRESS_TITLE()} />}
          </LoadingWrapper>
        )}
      </View>
    </View>
  );
});

const {SPACING_XS, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  fill: {flex: 1},
  list: {paddingTop: SPACING_XS, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_LG},
});
