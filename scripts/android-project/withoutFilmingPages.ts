import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withDangerousMod } from 'expo/config-plugins';

/** The part of the web view's package that answers what pages ask for. */
const ANSWERING_CLASS =
  'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

/**
 * Once the application may use the camera, the web view's package lets every page film, and the frames
 * that such a page allows. No page of ours does. The package has no setting for it, so its method gets
 * a name by which nobody calls it, and the system refuses by itself.
 */
export function withoutFilmingPages(config: ExpoConfig): ExpoConfig {
  return withDangerousMod(config, [
    'android',
    async (change) => {
      const file = join(change.modRequest.projectRoot, ANSWERING_CLASS);
      const source = await readFile(file, 'utf8');
      if (!source.includes(UNCALLED)) await writeFile(file, refuseToFilm(source));
      return change;
    },
  ]);
}

const GRANTING = /@Override\s+public void onPermissionRequest\(/;
const UNCALLED = 'public void grantToAnyPage(';

function refuseToFilm(source: string): string {
  if (!GRANTING.test(source)) {
    throw new Error('The package of the web view has changed: any page could film');
  }
  return source.replace(GRANTING, UNCALLED);
}

export async function letsPagesFilm(projectRoot: string): Promise<boolean> {
  return (await readFile(join(projectRoot, ANSWERING_CLASS), 'utf8')).includes(
    'onPermissionRequest',
  );
}
