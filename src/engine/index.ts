/** The connection to the app server, as the rest of the application uses it. */
export { velkHttpClient } from './http/velkHttpClient';
export { getDeviceIdSync, getDeviceInfo, initDeviceId } from './session/deviceIdentity';
export { EngineProvider } from './session/EngineProvider';
