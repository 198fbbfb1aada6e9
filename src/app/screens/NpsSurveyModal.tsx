import {PaymentWebView} from '@/app/components/PaymentWebView';
import {accessibleNames} from '@/app/components/accessibleNames';

/** The satisfaction survey that a push notification invited the customer to. */
const NpsSurveyModal = ({url}: {url: string}) => <PaymentWebView source={{uri: url}} title={accessibleNames.survey} />;

export default NpsSurveyModal;
