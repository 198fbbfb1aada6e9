import type {ComponentType, RefObject} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent, ScrollView} from 'react-native';

export interface ScrollPosition {
  x?: number;
  y?: number;
  animated?: boolean;
}

/** The props that the host passes to every dialog component. */
export interface DialogProps<Content> {
  /** False while the dialog is queued or sliding away. */
  visible: boolean;
  dialogContent: Content;
  /** Closes this dialog and shows the next. A dialog that a callback has put in its place stays. */
  onCloseDialog: () => void;
  /** For the content's scroll view: a sheet is only swiped away when that has reached its top. */
  scrollRef: RefObject<ScrollView | null>;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onScrollTo: (position: ScrollPosition) => void;
}

// Each component knows its own content, and the catalogue fills it.
export type DialogComponent = ComponentType<DialogProps<never>>;
