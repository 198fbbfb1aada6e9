export interface WebProps {
  uri: string;
  /** The page's accessible name. */
  title: string;
}
