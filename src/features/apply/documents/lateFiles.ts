import { appStore } from '@/engine/store/appStore';
import { finishUploads } from '@/features/application-documents/offers/finishUploads';
import type { ApplicationFlow } from '../flow/applicationFlows';
import type { FileValues } from './UploadStep';

/** By the number of the application. */
const lateFiles = new Map<string, Promise<void>>();

const application = () => appStore.getState().cardApply;

/** Waits until the draft has every file that was on its way when the applicant left the documents. */
export const lateFilesEnd = async () => lateFiles.get(application().channelApplyNo);

/**
 * Has the draft take over the files that are on their way when the step is left, unless the documents
 * of their kind have changed since.
 */
export function keepLateFiles(
  flow: ApplicationFlow,
  form: object,
  getValues: () => FileValues,
): void {
  const draft = () => flow.draftOf(application()) ?? {};
  const left = draft();
  const keep = async () => {
    await finishUploads(form);
    const late = Object.entries(getValues()).filter(
      ([name]) => left[name] !== undefined && left[name] === draft()[name],
    );
    if (late.length > 0) appStore.dispatch(flow.mergeIntoDraft(Object.fromEntries(late)));
  };
  lateFiles.set(application().channelApplyNo, keep());
}
