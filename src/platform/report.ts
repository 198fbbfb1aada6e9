type Service = 'facebook' | 'firebase' | 'pixie' | 'selligent';

/** Only phones have these services. A browser gives each report to the page, as a "report" event. */
export const report = (service: Service, name: string, parameters: object | null = null) => {
  globalThis.dispatchEvent?.(new CustomEvent('report', {detail: {service, name, parameters}}));
};
