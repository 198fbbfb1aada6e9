import {accessibleNames} from '@/app/components/accessibleNames';
import {Web} from '@/platform/Web';

/** The satisfaction survey that a push notification invited the customer to. */
export const NpsSurveyModal = ({url}: {url: string}) => <Web title={accessibleNames.survey} uri={url} />;
