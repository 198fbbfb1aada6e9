export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** What going back or the Escape key presses. */
  isCancel?: boolean;
}

export interface SystemAlert {
  title: string;
  message?: string;
  /** Without any the alert has the system's own button, which only closes it. */
  buttons?: AlertButton[];
}
