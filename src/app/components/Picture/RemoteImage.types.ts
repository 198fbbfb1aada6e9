export interface RemoteImageProps {
  source: {uri: string; priority?: string};
  resizeMode?: 'cover' | 'contain' | 'stretch';
  /** What a screen reader says; it skips a picture without one. */
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}
