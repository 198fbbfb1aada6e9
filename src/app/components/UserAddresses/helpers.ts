import {strings} from '@/app/components/Addresses/texts';
import type {IconName} from '@/config/icons';

const LABELS: Partial<Record<string, () => string>> = {
  home: strings.ADDRESS_HOME,
  work: strings.ADDRESS_WORK,
  couple: strings.ADDRESS_COUPLE,
};

const ICONS: Partial<Record<string, IconName>> = {
  home: 'home-outline',
  work: 'business-outline',
  couple: 'person-circle-outline',
};

export const addressType = (kind = ''): string => (LABELS[kind] ?? strings.ADDRESS_OTHER)();

export const addressTypeIcon = (kind = ''): IconName => ICONS[kind] ?? 'location-outline';
