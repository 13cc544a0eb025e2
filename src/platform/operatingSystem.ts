import { Platform } from 'react-native';

export const operatingSystem = {
  name: Platform.OS,
  /** On Android, the API level. */
  version: Platform.Version,
  /** What the system says of itself; a browser says nothing. */
  constants: Platform.constants ?? {},
};

/** What runs the application's code. */
export const scriptEngine = 'HermesInternal' in globalThis ? 'Hermes' : 'Browser';
