import type {ImagePickerResult} from 'expo-image-picker';
import type {Notification, NotificationResponse} from 'expo-notifications';

type Permission = 'undetermined' | 'granted' | 'denied';

const newDevice = () => ({
  keychain: new Map<string, string>(),
  clipboard: '',
  /** What the app handed to the share sheet or to another app, oldest first. */
  shared: [] as Record<string, unknown>[],
  /** Apps that nothing can be shared to, by the share library's names: "whatsapp", "facebook". */
  missingApps: [] as string[],
  /** A sheet of iOS's own, such as a provider's sign-in page. No modal can be presented meanwhile. */
  isSystemSheetOpen: false,
  /** How many modals iOS has refused to present. */
  droppedModals: 0,
  location: {
    isEnabled: true,
    permission: 'undetermined' as Permission,
    /** What the customer chooses in the system's permission dialog. */
    choice: 'granted' as Permission,
    /** Null when the phone gets no fix. */
    position: {latitude: -33.4263, longitude: -70.6109} as {latitude: number; longitude: number} | null,
  },
  camera: {
    permission: 'undetermined' as Permission,
    /** What the customer chooses in the system's permission dialog. A promise keeps the dialog open. */
    choice: 'granted' as Permission | Promise<Permission>,
  },
  push: {
    permission: 'undetermined' as Permission,
    /** What the customer chooses in the system's permission dialog. A promise keeps the dialog open. */
    choice: 'granted' as Permission | Promise<Permission>,
    /** Null on a phone without a push service. */
    token: 'push-token' as string | null,
    badge: 0,
    /** Notifications that the customer can see and open, oldest first. */
    shown: [] as Notification[],
    scheduled: [] as Notification[],
    /** The notification opened last, until the app has taken it. */
    opened: null as NotificationResponse | null,
  },
  /** What the gallery reports, by default that nothing was chosen. */
  pickImages: jest.fn(async (): Promise<ImagePickerResult> => ({canceled: true, assets: null})),
  hideSplash: jest.fn(async () => {}),
  loadFont: jest.fn(async () => {}),
  openAuthSession: jest.fn(),
  /** Android's date dialog, which stays open unless a test resolves it. */
  openDateDialog: jest.fn((): Promise<{action: string; timestamp?: number}> => new Promise(() => {})),
  /** Hears each camera move that the app asks of a map: the method's name, then its arguments. */
  moveMap: jest.fn(),
});

/** The phone behind the mocked native modules. Tests set it up and read it; it outlives a restart of the app. */
export const device = newDevice();

export const resetDevice = () => void Object.assign(device, newDevice());
