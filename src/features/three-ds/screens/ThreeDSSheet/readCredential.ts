type Prompt = { challengeId: string; token: Promise<string> };

let open: Prompt | undefined;

/**
 * Reads the credential for one payment. The phone shows one biometric prompt at a time: a sheet that
 * was stacked anew takes over the one that is up, but only for the payment that it was opened for.
 * For any other the next prompt waits until that one has gone.
 */
export async function readCredential(
  challengeId: string,
  read: () => Promise<string>,
): Promise<string> {
  while (open && open.challengeId !== challengeId) await open.token.catch(() => {});
  open ??= { challengeId, token: read().finally(() => (open = undefined)) };
  return open.token;
}
