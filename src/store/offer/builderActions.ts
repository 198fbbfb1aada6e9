// The slice's actions plus those that fill an offer. Lazy screens import this, so they stay out of the first bundle.

import offer from './actions';
import cartLine from './cartLine';
import loading from './loading';
import pricing from './pricing';
import promoSelling from './promoSelling';
import steps from './steps';

export default {...offer, ...loading, ...steps, ...pricing, ...cartLine, ...promoSelling};
