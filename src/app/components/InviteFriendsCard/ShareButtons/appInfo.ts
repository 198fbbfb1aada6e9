import {accessibleNames} from '@/app/components/accessibleNames';
import type {IconName} from '@/config/icons';
import {shareTo} from '@/platform/share';
import type {ShareOptions, ShareTarget, StoreOptions} from '@/platform/share.types';
import {store} from '@/store/access';
import type {DrawingComponent} from '@/utils/models';
import CopyCircle from '@drawings/ic_copy_circle.svg';
import FacebookCircle from '@drawings/ic_face_circle.svg';
import MailCircle from '@drawings/ic_mail_circle.svg';
import WhatsappCircle from '@drawings/ic_whatsapp_circle.svg';

export const SHARING_OPTIONS = {
  EMAIL: 'email',
  FACEBOOK: 'facebook',
  WHATSAPP: 'whatsapp',
  CLIPBOARD: 'clipboard',
} as const;

export type SharingOption = (typeof SHARING_OPTIONS)[keyof typeof SHARING_OPTIONS];

/** Milliseconds between pressing another app's button and opening that app. */
export const TOAST_DELAY = 1500;

export interface SharePayload {
  code: string;
  message: string;
  title: string;
}

interface OutsideApp {
  options: (payload: SharePayload) => ShareOptions;
  storeOptions?: StoreOptions;
}

interface AppInfo extends Partial<OutsideApp> {
  label: string;
  icon: DrawingComponent;
  iconName: IconName;
  /** Returns whether the app opened. The clipboard has none: the row's owner decides what is copied. */
  onPress?: (payload: SharePayload) => Promise<boolean>;
}

const commonOptions = (title: string, message: string, social: ShareTarget): ShareOptions => ({title, message, social});

const commonStoreOptions = (appleAppId: string, googlePackageName: string): StoreOptions => ({
  appleAppId,
  googlePackageName,
});

const commonPress = ({options, storeOptions}: OutsideApp, payload: SharePayload) =>
  shareTo(options(payload), storeOptions);

const outside = (app: OutsideApp) => ({...app, onPress: (payload: SharePayload) => commonPress(app, payload)});

/** The share targets, in the order of their buttons. */
export const appInfo: Record<SharingOption, AppInfo> = {
  email: {
    label: 'Email',
    icon: MailCircle,
    iconName: 'mail-outline',
    ...outside({options: ({title, message}) => commonOptions(title, message, SHARING_OPTIONS.EMAIL)}),
  },
  facebook: {
    label: 'Facebook',
    icon: FacebookCircle,
    iconName: 'logo-facebook',
    ...outside({
      options: ({title, message}) => commonOptions(title, message, SHARING_OPTIONS.FACEBOOK),
      storeOptions: commonStoreOptions('284882215', 'com.facebook.katana'),
    }),
  },
  whatsapp: {
    label: 'WhatsApp',
    icon: WhatsappCircle,
    iconName: 'logo-whatsapp',
    ...outside({
      options: ({title, message}) => {
        const {appUrl} = store.getState().settings.settings;
        return {
          ...commonOptions(title, message, SHARING_OPTIONS.WHATSAPP),
          url: appUrl ? `\n${appUrl}` : '',
          whatsAppNumber: '',
        };
      },
      storeOptions: commonStoreOptions('310633997', 'com.whatsapp'),
    }),
  },
  clipboard: {label: accessibleNames.copy, icon: CopyCircle, iconName: 'copy-outline'},
};
