import Constants from 'expo-constants';
import type { DeploymentSettings } from '../../deploymentSettings';

const extra = Constants.expoConfig?.extra;
if (!extra) throw new Error('This build carries no deployment settings');

/** The deployment's settings, as the application's configuration baked them into this build. */
export const buildSettings = extra as DeploymentSettings;

/** What the build service has added to them; undefined in a build that was made without it. */
export const buildServiceSettings: { projectId?: string } | undefined = extra.eas;
