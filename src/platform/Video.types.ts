export interface VideoProps {
  url: string;
  paused: boolean;
}
