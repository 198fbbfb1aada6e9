type Service = 'facebook' | 'firebase' | 'pixie' | 'selligent';

/** The services that only listen exist only on phones. In a browser, each report is the window's event "report". */
export const report = (service: Service, name: string, parameters: object | null) => {
  globalThis.dispatchEvent?.(new CustomEvent('report', {detail: {service, name, parameters}}));
};
