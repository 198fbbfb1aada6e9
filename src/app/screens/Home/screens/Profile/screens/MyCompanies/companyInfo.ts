import type {Company} from '@/store/auth/types';

export const getIdentification = ({identificationType, identificationNumber}: Partial<Company>) =>
  `${identificationType ?? ''} Nº ${identificationNumber ?? ''}`;

/** A company in one line. */
export const getCompanyInfo = (company?: Partial<Company> | null) =>
  company ? `${company.name ?? ''} - ${getIdentification(company)}` : undefined;
