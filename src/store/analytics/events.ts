/** One thing that the app reports to analytics: its name, and details that are sent with it. */
export interface AnalyticsEvent {
  eventName: string;
  description?: string;
  step?: string;
  eventType?: 'active' | 'passive';
}

export const EVENTS = {
  APP_START_MENU: {
    eventName: 'session_start_menu',
    description: 'Sessions started with menu ready',
    step: 'menu',
    eventType: 'passive',
  },
} as const satisfies Record<string, AnalyticsEvent>;
