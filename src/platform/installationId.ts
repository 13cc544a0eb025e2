import { plainStore } from './plainStore';
import { randomUuid } from './random';

const storageKey = 'platform.installationId';

let pending: Promise<string> | undefined;

/** An id made on the first call after the installation and kept until the application is removed. */
export function getInstallationId(): Promise<string> {
  pending ??= readOrCreate().catch((error) => {
    pending = undefined;
    throw error;
  });
  return pending;
}

async function readOrCreate(): Promise<string> {
  const stored = await plainStore.getItem(storageKey);
  if (stored) return stored;
  const created = randomUuid();
  await plainStore.setItem(storageKey, created);
  return created;
}
