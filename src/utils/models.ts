import type {ComponentType, ReactElement} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

// The fields that components may read from records shared by several features; the records hold more.

export interface AddressModel {
  /** The address as one line. */
  textAddress: string;
  latitude: number;
  longitude: number;
  /** "home", "work", "couple" or "other". */
  kind?: string;
  /** The customer's note for the courier. */
  dispatchNote?: string;
  apartmentDetails?: string;
}

export interface DrawingProps {
  /** Width and height of the square that the illustration is fitted into; defaults to its own size. */
  size?: number;
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  /** Colours what the file draws in `currentColor`. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** What importing a file of `assets/drawings` returns. */
export type DrawingComponent = ComponentType<DrawingProps>;

export interface RemoteSource {
  uri: string;
  /** Whether it loads before others. */
  priority?: 'low' | 'normal' | 'high';
}

/** A remote or bundled image, which is fitted into its container, or an element that is rendered as is. */
export type SourceModel = RemoteSource | DrawingComponent | number | ReactElement;

/** A member or a guest. */
export interface UserModel {
  id?: number;
  email?: string;
  provider?: string;
  name?: string;
  phone?: string;
  /** The back end's key of the user; a guest's contains "guest". */
  externalId?: string;
}

export interface IdTypeModel {
  title?: string;
}

export interface ErrorModel {
  /** Failures of the identity service have a name here. */
  code: number | string;
  /** The code's name, which tells errors apart. */
  description?: string;
  message: string;
  /** Details that depend on the code. */
  metadata?: Record<string, unknown>;
}
