import attachments from './attachments';
import contact from './contact';
import content from './content';

export {actions} from './actionTypes';

export default {...content, ...contact, ...attachments};
