import {strings} from '@/app/screens/Home/screens/Profile/texts';

/** Why customers write, by the names that the help desk has for it. */
export const CONTACT_REASONS = [
  {id: 'tengo_un_reclamo', title: strings.COMPLAIN()},
  {id: 'tengo_una_pregunta/_solicitud', title: strings.QUESTION()},
  {id: 'quiero_eliminar_mi_cuenta', title: strings.DELETE_ACCOUNT()},
] as const;
