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

type FieldKind = {
  attachedType: AttachedType;
  componentType: string;
  /** Keeps the files elsewhere than with the application that is being filled in. */
  projectName?: UploadProject;
};

type ShowingKeeper = FileKeeper & {
  /** Gives an address at which a file that has arrived can be seen. */
  view: (fileId: string) => Promise<string>;
};

export function useFileKeeper({
  attachedType,
  componentType,
  projectName,
}: FieldKind): ShowingKeeper {
  const { post } = useRequestToast();
  const channelApplyNo = useAppSelector((state) => state.cardApply.channelApplyNo);
  const fileCheckAlgorithm = useAppConfig((config) => config.fileCheckAlgorithm);
  const buildUploadParams = useBuildUploadParams();
  const buildUploadHeaders = useBuildUploadHeaders();
  if (projectName) return keeperOfProject(post, projectName);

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
