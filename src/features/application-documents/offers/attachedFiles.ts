import { listOf, type Read, record, text, withDefault } from '@/engine/http/readers';

const attachedFile = record({
  attachedName: withDefault(text, ''),
  /** The server's id of it, which forms submit; empty in a slot that has none. */
  attachedImage: withDefault(text, ''),
  /** Shows it for a while; empty where nothing was uploaded yet. */
  imageTempUrl: withDefault(text, ''),
});

/** An uploaded file, as forms keep it. */
export type AttachedFile = Read<typeof attachedFile>;

/** The files of one kind in the record of an application. */
export const readAttachedFiles = listOf(attachedFile);

const EMPTY_SLOT: AttachedFile = { attachedName: '', attachedImage: '', imageTempUrl: '' };

/** Puts a file in the place of the slot's last one. The slots before it stay, filled or not. */
export function placeInSlot(
  files: readonly AttachedFile[],
  slot: number,
  file: AttachedFile,
): AttachedFile[] {
  const before = Array.from({ length: slot }, (_, index) => files[index] ?? EMPTY_SLOT);
  return [...before, file, ...files.slice(slot + 1)];
}

export function withoutFile(
  files: readonly AttachedFile[],
  { attachedImage }: AttachedFile,
): AttachedFile[] {
  return files.filter((file) => file.attachedImage !== attachedImage);
}
