import {buildValue} from '@/config/build';
import {isIberia, isPortugal} from '@/config/country';
import type {DrawingComponent} from '@/utils/models';
import Franchises from '@drawings/ic-franchises.svg';
import Company from '@drawings/ic_apt.svg';
import Coupon from '@drawings/ic_coupon.svg';
import Help from '@drawings/ic_help.svg';
import Location from '@drawings/ic_localizacion_red.svg';
import PaymentMethod from '@drawings/ic_payment_method.svg';
import Terms from '@drawings/ic_terms_conditions.svg';

import {strings} from './texts';

export interface SectionItem {
  title: string;
  icon: DrawingComponent;
  route?:
    'MyAddresses' | 'MyCoupons' | 'MyCards' | 'MyCompanies' | 'ContactForm' | 'HelpCategories' | 'TermsAndConditions';
  /** A page to open outside the app. */
  url?: string;
  arrowIcon?: DrawingComponent;
}

export interface Section {
  title: string;
  items: SectionItem[];
}

const FRANCHISES_URL = `${buildValue('WEBSITE_URL')}${isPortugal ? '/franquias' : '/franquicias'}`;

const accountSection: Section = {
  title: strings.ACCOUNT_SECTION(),
  items: [
    {title: strings.ADDRESSES(), icon: Location, route: 'MyAddresses'},
    {title: strings.COUPONS(), icon: Coupon, route: 'MyCoupons'},
    {title: strings.MY_CARDS(), icon: PaymentMethod, route: 'MyCards'},
    {title: strings.MY_COMPANIES(), icon: Company, route: 'MyCompanies'},
  ],
};

const doubtsSection: Section = {
  title: strings.DOUBTS_SECTION(),
  items: [
    {title: strings.CONTACT(), icon: Help, route: 'ContactForm'},
    {title: strings.HELP(), icon: Help, route: 'HelpCategories'},
    {title: strings.TERMS_AND_CONDITIONS(), icon: Terms, route: 'TermsAndConditions'},
    ...(isIberia ? [{title: strings.FRANCHISES(), icon: Franchises, url: FRANCHISES_URL}] : []),
  ],
};

const profileSections = [accountSection, doubtsSection];
const profileSectionsGuestUser = [doubtsSection];

/** Companies are only for electronic invoices, so their row shows only where those are offered. */
export const getProfileSections = (isLoggedUser: boolean, keepCompanies: boolean): Section[] =>
  (isLoggedUser ? profileSections : profileSectionsGuestUser).map(({title, items}) => ({
    title,
    items: items.filter(({route}) => keepCompanies || route !== 'MyCompanies'),
  }));
