export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** The button that the back button or the Escape key triggers. */
  isCancel?: boolean;
}

export interface SystemAlert {
  title: string;
  message?: string;
  /** Without any the alert has the system's own button, which only closes it. */
  buttons?: AlertButton[];
}
