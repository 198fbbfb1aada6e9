type Parameters = Record<string, unknown>;

/** A service that the app reports to. */
export interface AnalyticsService {
  logEvent: (name: string, parameters: Parameters) => void;
  setUserProperty: (name: string, value: string) => void;
  /** Only the advertising service counts purchases this way. */
  logPurchase?: (amount: number, currency: string, parameters: Parameters) => void;
}

const services: AnalyticsService[] = [];

/** No service is connected yet: until one is, reports end here. */
export const connectAnalytics = (service: AnalyticsService) => {
  services.push(service);
};

/** Sends the report to every service. One that fails stops neither the others nor the app. */
const reportTo = (report: (service: AnalyticsService) => void) => {
  for (const service of services) {
    try {
      report(service);
    } catch (error) {
      console.warn('A report to analytics failed.', error);
    }
  }
};

export const logEvent = (name: string, parameters: Parameters = {}) =>
  reportTo(service => service.logEvent(name, parameters));

export const setUserProperty = (name: string, value: string) =>
  reportTo(service => service.setUserProperty(name, value));

export const logPurchase = (amount: number, currency: string, parameters: Parameters) =>
  reportTo(service => service.logPurchase?.(amount, currency, parameters));
