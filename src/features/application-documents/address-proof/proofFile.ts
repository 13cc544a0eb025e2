import { appStore } from '@/engine/store/appStore';
import { discardFile } from '@/platform/fileSystem';

const readShownFile = () => appStore.getState().cardApply.ocrInfoData?.ocrFileurl;

let shownFile = readShownFile();

/** The proof is shown from the phone's own file, which goes once the application has another, or none. */
appStore.subscribe(() => {
  const file = readShownFile();
  if (file === shownFile) return;
  if (shownFile) void discardFile(shownFile);
  shownFile = file;
});
