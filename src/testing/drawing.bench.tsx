import { setupAllComponents } from 'react-native-css-interop/test';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';

/** Screens drawn by the phone's components, again and again: `npm run bench` takes the time. */
const DRAWINGS = 15;

prepareScreenTests();
// As the application does at its start.
setupAllComponents();

const times = Array.from({ length: DRAWINGS }, (_, time) => time);
it.each(times)('Sign-in', () => openScreen('Login'));
it.each(times)('Home', () => openScreen('TabBar', { screen: 'Home' }));
