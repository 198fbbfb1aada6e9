import type {Store} from '../src/store/delivery/types';

/** Parses "12:00-24:00 ..." into the hours of one day. */
const day = (hours = '') =>
  hours
    .split(' ')
    .filter(Boolean)
    .map((range, id) => {
      const [from, to] = range.split('-');
      const closingTime = to === '24:00' ? '23:59:59.999' : `${to}:00.000`;
      return {id, openingTime: `2000-01-01T${from}:00.000Z`, closingTime: `2000-01-01T${closingTime}Z`};
    });

/** Business hours from Monday on; the days left out are closed. */
export const week = (...days: string[]): Store['businessHours'] => ({
  monday: day(days[0]),
  tuesday: day(days[1]),
  wednesday: day(days[2]),
  thursday: day(days[3]),
  friday: day(days[4]),
  saturday: day(days[5]),
  sunday: day(days[6]),
});

export const everyDay = (hours: string) => week(...Array<string>(7).fill(hours));

/** The fields of a store that takes orders for any time. */
export const ALWAYS = {
  futureOrdersEnabled: true,
  orderMethod: 'both',
  businessHours: everyDay('00:00-24:00'),
  paymentMethods: ['webpay'] as string[],
} as const;

/** The window from 13:50 to 14:00, this many days from now. */
export const slotIn = (days: number) => ({
  scheduledDeliveryDay: {id: days, option: days, name: '', date: new Date(Date.now() + days * 86_400_000)},
  scheduledDeliveryTime: {
    startTime: new Date('2000-01-01T13:50Z'),
    endTime: new Date('2000-01-01T14:00Z'),
    format: '13:50 - 14:00',
    index: 0,
  },
});

/** The window from 13:30 to 13:40 on 17 May 2024. */
export const SLOT = {
  scheduledDeliveryDay: {id: 0, option: 0, name: 'Hoy', date: new Date(2024, 4, 17, 10)},
  scheduledDeliveryTime: {
    startTime: new Date('2000-01-01T13:30Z'),
    endTime: new Date('2000-01-01T13:40Z'),
    format: '13:30 - 13:40',
    index: 0,
  },
};
