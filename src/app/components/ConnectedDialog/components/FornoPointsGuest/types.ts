/**
 * Lets the classic and loyalty bodies stand in for each other.
 */
export interface BodyProps {
  visible: boolean;
  onLogIn: () => void;
  onSignIn: () => void;
  onClose: () => void;
}
