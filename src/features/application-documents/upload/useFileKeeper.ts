import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useRequestToast } from '@/hooks';
import type { Post } from '@/services/requests/post';
import {
  type AttachedType,
  fetchApplicationFile,
  fetchProjectFile,
  openApplicationUpload,
  openProjectUpload,
  type UploadProject,
} from '../api';
import { useBuildUploadHeaders, useBuildUploadParams } from './announceFile';
import { CHECK, calculateFileHash, reportHashError } from './fileHash';
import type { PickedFile } from './pickedFile';
import type { FileKeeper } from './sendFile';

/** Who keeps the files: the application that is being filled in, or another project. */
export type FileOwner =
  | {
      /** What the document is; "5", the parental consent, has a form to download. */
      attachedType: AttachedType;
      projectName?: undefined;
    }
  | { attachedType?: undefined; projectName: UploadProject };

type FieldKind = FileOwner & { componentType: string };

type ShowingKeeper = FileKeeper & {
  /** Gives an address at which a file that has arrived can be seen. */
  view: (fileId: string) => Promise<string>;
};

export function useFileKeeper(field: FieldKind): ShowingKeeper {
  const { post } = useRequestToast();
  const channelApplyNo = useAppSelector((state) => state.cardApply.channelApplyNo);
  const fileCheckAlgorithm = useAppConfig((config) => config.fileCheckAlgorithm);
  const buildUploadParams = useBuildUploadParams();
  const buildUploadHeaders = useBuildUploadHeaders();
  if (field.projectName) return keeperOfProject(post, field.projectName);

  const { attachedType, componentType } = field;
  const document = { channelApplyNo, attachedType };
  const digest = async (file: PickedFile) => {
    if (fileCheckAlgorithm <= CHECK.none) return undefined;
    try {
      return await calculateFileHash(file.uri, fileCheckAlgorithm);
    } catch (error) {
      reportHashError(error, { componentType, attachedType, file, fileCheckAlgorithm });
      throw error;
    }
  };
  return {
    digest,
    open: (file, checksum) =>
      openApplicationUpload(post, document, buildUploadParams(file, checksum)),
    headers: buildUploadHeaders,
    view: (fileId) => fetchApplicationFile(post, document, fileId),
  };
}

/** Its files aren't checked, and its addresses are signed for a transfer without any header. */
function keeperOfProject(post: Post, projectName: UploadProject): ShowingKeeper {
  return {
    digest: async () => undefined,
    open: ({ fileSuffix, fileName }) =>
      openProjectUpload(post, projectName, { fileSuffix, attachedName: fileName }),
    view: (fileId) => fetchProjectFile(post, projectName, fileId),
  };
}
