import '@/engine/logging/startFileLogger';
import './global.css';
import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { Core } from '@/app/Core';

LogBox.ignoreAllLogs();
registerRootComponent(Core);
