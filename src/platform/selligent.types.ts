export interface LoginEvent {
  email: string;
  data: Record<string, string>;
}
