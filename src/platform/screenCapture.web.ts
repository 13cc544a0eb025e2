/** A page can't keep itself out of screenshots. */
export async function preventScreenCapture(): Promise<void> {}

export async function allowScreenCapture(): Promise<void> {}
