/** An uploaded file, as forms keep it. */
export type AttachedFile = {
  attachedName: string;
  /** The server's id of it, which forms submit. */
  attachedImage: string;
  /** Shows it for a while; empty where nothing was uploaded yet. */
  imageTempUrl: string;
};

/** Puts a file in the place of the slot's last one, or at the end where the list doesn't reach. */
export function placeInSlot(
  files: readonly AttachedFile[],
  slot: number,
  file: AttachedFile,
): AttachedFile[] {
  const others = files.slice(0, slot);
  return [...others, file, ...files.slice(slot + 1)];
}

export function withoutFile(
  files: readonly AttachedFile[],
  { attachedImage }: AttachedFile,
): AttachedFile[] {
  return files.filter((file) => file.attachedImage !== attachedImage);
}
