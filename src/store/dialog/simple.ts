import type {IconName} from '@/config/icons';

import {type DialogDescriptor, dialogTypes} from './types';

/** An image above the title: bundled with the app, or loaded from a URL. */
export type DialogImage = 'warning' | {uri: string};

/** The deny button shows only while `secondAction` is true. */
type DenyButton = {denyText: string; secondAction: boolean} | {denyText?: undefined; secondAction?: undefined};

/** What a simple dialog shows, and what its buttons do. */
export type SimpleDialogContent = DenyButton & {
  title?: string;
  message?: string | null;
  acceptText: string;
  image?: DialogImage;
  iconName?: IconName;
  iconSize?: number;
  /** A colour of the palette, by its name. */
  iconColor?: string;
  /** Acts as the deny button. */
  showCloseIcon?: boolean;
  /** Runs once the dialog has closed. */
  onAcceptDialog?: () => unknown;
  /** Runs before the dialog closes. */
  onRejectDialog?: () => unknown;
  /** False aligns the message to the left. */
  center?: boolean;
  /** Accepting doesn't close the dialog, so it blocks the app. */
  shouldForceUpdate?: boolean;
};

export const simple = (
  dialogContent: SimpleDialogContent,
  onCloseDialog?: () => void,
): DialogDescriptor<SimpleDialogContent> => ({dialogType: dialogTypes.SIMPLE_DIALOG, dialogContent, onCloseDialog});
