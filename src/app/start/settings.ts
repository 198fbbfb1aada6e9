import {getSettings} from '@/store/settings/service';

// The default store and much of the menu follow these, so they are on their way before the first render.
getSettings.prefetch();
