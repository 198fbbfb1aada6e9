import type {StyleProp, TextStyle} from 'react-native';

import {Text} from '@/app/components/Text';
import {openWebPage} from '@/platform/webPage';
import {PRIVACY_POLICIES} from '@/store/help/policies';

import {strings} from '../../texts';

interface Props {
  /** Opens the route `TermsAndConditions`. A dialog has to close first. */
  goToTermsAndConditions: () => void;
  center?: boolean;
  style?: StyleProp<TextStyle>;
}

const asLink = {role: 'link'} as const;

/** The whole sentence, as the accessible name of the control that gives the consent. */
export const getConsentLabel = () =>
  [strings.ACCEPT_THE(), strings.PRIVACY_POLICY(), strings.READ_AND_ACCEPTED(), strings.TERMS_OF_SALE()].join(' ');

const Link = ({title, onPress}: {title: string; onPress: () => void}) => (
  <Text xxsBody success700 underline onPress={onPress} textProps={asLink}>
    {title}
  </Text>
);

/** The sentence that accepts the privacy policy and the terms of sale, with a link to each. */
export const ConsentText = ({goToTermsAndConditions, center, style}: Props) => (
  <Text xxsBody center={center} style={style}>
    {`${strings.ACCEPT_THE()} `}
    <Link onPress={() => openWebPage(PRIVACY_POLICIES)} title={strings.PRIVACY_POLICY()} />
    {` ${strings.READ_AND_ACCEPTED()} `}
    <Link onPress={goToTermsAndConditions} title={strings.TERMS_OF_SALE()} />
  </Text>
);
