import {accessibleNames} from '@/app/components/accessibleNames';
import {Web} from '@/platform/Web';

/** The satisfaction survey that a push notification invited the customer to. */
const NpsSurveyModal = ({url}: {url: string}) => <Web title={accessibleNames.survey} uri={url} />;

export default NpsSurveyModal;
