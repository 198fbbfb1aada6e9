export interface WebProps {
  uri: string;
  /** What a screen reader calls the page. */
  title: string;
}
