/**
 * Waits for a promise, but not for long: resolves with nothing when the time has passed first. What
 * the promise stands for goes on.
 */
export async function waitAtMost<Value>(
  promise: Promise<Value>,
  milliseconds: number,
  onTimeout?: () => void,
): Promise<Value | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => {
      onTimeout?.();
      resolve(undefined);
    }, milliseconds);
  });
  try {
    return await Promise.race([promise, timeout]);
  } finally {
    clearTimeout(timer);
  }
}
