import {memo, useRef} from 'react';
import {type ScrollView, StyleSheet, View} from 'react-native';

import {announce} from '@/app/components/Announcement';
import {getConsentLabel} from '@/app/components/ConsentText';
import {KeyboardAwareScreen} from '@/app/components/KeyboardAwareScreen';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {offersCompanyBillSelector} from '@/store/checkout/selectors';

import {ConfirmButton} from './ConfirmButton';
import {CouponCard} from './components/CouponCard';
import {DispatchInformationCard} from './components/DispatchInformationCard';
import {ElectronicBillCard} from './components/ElectronicBillCard';
import {ExtraSauces} from './components/ExtraSauces';
import {PaymentMethodCard} from './components/PaymentMethodCard';
import {SummaryCard} from './components/SummaryCard';
import {YourProductsCard} from './components/YourProductsCard';
import {strings} from './texts';

/** The checkout's cards. Each reads the store itself, so none re-renders for another. */
export const CheckoutForm = memo(function CheckoutForm() {
  const withElectronicBill = useSelector(offersCompanyBillSelector);
  const minPriceWarningRef = useRef<() => void>(null);
  const scrollRef = useRef<ScrollView>(null);
  const cardsRef = useRef<View>(null);
  const summaryRef = useRef<View>(null);

  const showConsent = () => {
    scrollRef.current?.scrollToEnd();
    announce(`${getConsentLabel()}: ${strings.REQUIRED_PRIVACY_POLICIES()}`);
  };

  // The warning heads the summary, which can be taller than a small screen.
  const showMinPriceWarning = () => {
    if (!cardsRef.current) return;
    summaryRef.current?.measureLayout(cardsRef.current, (_x, y) => scrollRef.current?.scrollTo({y}));
    minPriceWarningRef.current?.();
  };

  return (
    <KeyboardAwareScreen
      bottomFixedComponent={<ConfirmButton showConsent={showConsent} showMinPriceWarning={showMinPriceWarning} />}
      keyboardShouldPersistTaps="handled"
      ref={scrollRef}
      scrollable
      style={styles.page}
    >
      <View collapsable={false} ref={cardsRef} style={styles.cards}>
        <DispatchInformationCard />
        <PaymentMethodCard />
        {withElectronicBill && <ElectronicBillCard />}
        <CouponCard />
        <YourProductsCard />
        <ExtraSauces />
        <View collapsable={false} ref={summaryRef}>
          <SummaryCard minPriceWarningRef={minPriceWarningRef} />
        </View>
      </View>
    </KeyboardAwareScreen>
  );
});

const styles = StyleSheet.create({
  page: {backgroundColor: colors.wildSand},
  cards: {gap: spacingTokens.SPACING_XS},
});
