import { pickDocument } from '@/platform/documentPicker';
import { fileSize } from '@/platform/fileSystem';
import { pickImage } from '@/platform/imagePicker';
import { changePhoto } from '@/platform/photoEditing';

/** A file on the phone, ready to be uploaded. */
export type PickedFile = {
  fileName: string;
  /** Empty when nobody knows it. */
  mimeType: string;
  fileSuffix: string;
  /** In bytes; 0 when nobody knows it. */
  size: number;
  uri: string;
};

export type PickerType = 'picture' | 'pdf' | 'all';

const pickerTypesArray = [
  { mimeType: 'application/pdf', fileSuffix: 'pdf' },
  { mimeType: 'image/png', fileSuffix: 'png' },
  { mimeType: 'image/jpeg', fileSuffix: 'jpg' },
];

const pickerTypesOnlyPicture = ['image/jpeg', 'image/png'];
const pickerTypesOnlyPdf = ['application/pdf'];
const pickerTypesAll = [...pickerTypesOnlyPicture, ...pickerTypesOnlyPdf];

const pickerFilters: Record<PickerType, string[]> = {
  picture: pickerTypesOnlyPicture,
  pdf: pickerTypesOnlyPdf,
  all: pickerTypesAll,
};

/** Lets the customer choose a file; undefined when they don't. */
export async function selectDocument(pickerType: PickerType): Promise<PickedFile | undefined> {
  const document = await pickDocument(pickerFilters[pickerType]);
  if (!document) return undefined;
  const { name, mimeType, size, uri } = document;
  const known = pickerTypesArray.find((type) => type.mimeType === mimeType);
  return {
    fileName: name,
    mimeType: mimeType ?? '',
    fileSuffix: known?.fileSuffix ?? '',
    size: size ?? 0,
    uri,
  };
}

/**
 * Lets the customer choose a picture, which is made no wider than `width`. Its size stays that of the
 * picture as it was chosen.
 */
export async function selectImageFromLibrary(
  width: number,
  compress = 0.8,
): Promise<PickedFile | undefined> {
  const image = await pickImage();
  if (!image) return undefined;
  const isTooWide = image.width > width;
  const uri = isTooWide
    ? await changePhoto(image.uri, (seen) => ({
        size: { width, height: (width * seen.height) / seen.width },
        quality: compress,
      }))
    : image.uri;
  return getFileInfoFromUri(uri, image.size, image.name);
}

/** Describes a local file by its address, and by what else is known of it. */
export async function getFileInfoFromUri(
  uri: string,
  size?: number | null,
  name?: string | null,
): Promise<PickedFile> {
  const extension = uri.slice(uri.lastIndexOf('.') + 1).toLowerCase();
  const fileSuffix = extension === 'jpeg' ? 'jpg' : extension;
  const known = pickerTypesArray.find((type) => type.fileSuffix === fileSuffix);
  return {
    fileName: name || uri.slice(uri.lastIndexOf('/') + 1),
    mimeType: known?.mimeType ?? `image/${fileSuffix}`,
    fileSuffix,
    size: size ?? (await fileSize(uri)),
    uri,
  };
}
