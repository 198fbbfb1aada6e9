import type {StyleProp, TextStyle} from 'react-native';

import {openWebPage} from '@/platform/webPage';
import {PRIVACY_POLICIES} from '@/store/help/policies';

import {strings} from '../screens/Home/screens/Cart/texts';

import {Text} from './Text';

/** The parts of the sentence, in their order. */
export type ConsentWording = Record<'start' | 'privacyPolicy' | 'middle' | 'termsOfSale', () => string>;

interface Props {
  wording?: ConsentWording;
  /** Opens the route `TermsAndConditions`. A dialog has to close first. */
  goToTermsAndConditions: () => void;
  center?: boolean;
  style?: StyleProp<TextStyle>;
}

const CHECKOUT: ConsentWording = {
  start: strings.ACCEPT_THE,
  privacyPolicy: strings.PRIVACY_POLICY,
  middle: strings.READ_AND_ACCEPTED,
  termsOfSale: strings.TERMS_OF_SALE,
};

const asLink = {role: 'link'} as const;

/** The whole sentence, as the accessible name of the control that gives the consent. */
export const getConsentLabel = ({start, privacyPolicy, middle, termsOfSale} = CHECKOUT) =>
  [start, privacyPolicy, middle, termsOfSale].map(part => part().trim()).join(' ');

const Link = ({title, onPress}: {title: string; onPress: () => void}) => (
  <Text xxsBody success700 underline onPress={onPress} textProps={asLink}>
    {title}
  </Text>
);

/** The sentence that accepts the privacy policy and the terms of sale, with a link to each. */
export const ConsentText = ({wording = CHECKOUT, goToTermsAndConditions, center, style}: Props) => (
  <Text xxsBody center={center} style={style}>
    {`${wording.start().trim()} `}
    <Link onPress={() => openWebPage(PRIVACY_POLICIES)} title={wording.privacyPolicy().trim()} />
    {` ${wording.middle().trim()} `}
    <Link onPress={goToTermsAndConditions} title={wording.termsOfSale()} />
  </Text>
);
