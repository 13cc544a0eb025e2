import * as Application from 'expo-application';
import Constants from 'expo-constants';

/** The build as it was installed. What a build doesn't carry is absent. */
export type ApplicationPackage = {
  version: string | null;
  buildNumber: string | null;
  /** A date-time of the kind that JSON has. */
  buildTime?: string;
};

export const applicationPackage: ApplicationPackage = {
  version: Application.nativeApplicationVersion,
  buildNumber: Application.nativeBuildVersion,
  buildTime: Constants.expoConfig?.extra?.otime,
};
