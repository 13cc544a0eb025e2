// The order of these imports is the order of the start: the log comes first, so that it misses
// nothing, then what watches for forgotten rejections, then the application with all it loads.
import '@/engine/logging/startFileLogger';
import '@/app/rejectionTracker';
import './global.css';
import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { Core } from '@/app/Core';
import { applyPersistedNetPrefs } from '@/debug/environment/applyPersistedNetPrefs';
import { letKeysPressControls } from '@/platform/controlKeys';
import { provideIdleCallbacks } from '@/platform/idleTime';
import { letMouseSwipe } from '@/platform/mouseSwipes';

LogBox.ignoreAllLogs();
provideIdleCallbacks();
letKeysPressControls();
letMouseSwipe();
void applyPersistedNetPrefs();
registerRootComponent(Core);
