import {strings} from '@/config/texts/app';

import {strings as unavailable} from './ConnectedDialog/components/BlockedItemsDialog/texts';
import {ErrorView} from './ErrorView';
import {NetworkErrorView} from './WithNetworkError';

interface Props {
  /** The store no longer sells it, so asking again wouldn't help. */
  isUnavailable: boolean;
  onBack: () => void;
  onRetry: () => void;
}

export const UnavailableProduct = ({onBack}: Pick<Props, 'onBack'>) => (
  <ErrorView
    acceptText={strings.BACK()}
    description={unavailable.DESCRIPTION_SINGULAR()}
    handleError={onBack}
    title={unavailable.TITLE_SINGULAR()}
  />
);

/** The way out of an offer that didn't load. */
export const FailedOffer = ({isUnavailable, onBack, onRetry}: Props) =>
  isUnavailable ? <UnavailableProduct onBack={onBack} /> : <NetworkErrorView handleConnectivity={onRetry} />;
