import type {RemoteSource} from '@/utils/models';

export interface RemoteImageProps {
  source: RemoteSource;
  resizeMode?: 'cover' | 'contain' | 'stretch';
  blurRadius?: number;
  /** What a screen reader says; it skips an image without one. */
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}
