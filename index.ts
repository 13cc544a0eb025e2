import './global.css';
import { registerRootComponent } from 'expo';
import { Core } from '@/app/Core';

registerRootComponent(Core);
