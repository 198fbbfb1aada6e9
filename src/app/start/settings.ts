import {getOrderSettings, getSettings} from '@/store/settings/service';

// The start-up waits for these, so they are on their way before the first render.
getSettings.prefetch();
getOrderSettings.prefetch();
