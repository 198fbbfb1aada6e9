import type {RemoteSource} from '@/utils/models';

export interface RemoteImageProps {
  source: RemoteSource;
  resizeMode?: 'cover' | 'contain' | 'stretch';
  /** What a screen reader says; it skips an image without one. */
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
}
