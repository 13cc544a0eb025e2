type Prompt = { challengeId: string; token: Promise<string> };

let open: Prompt | undefined;

/**
 * Reads the credential for one payment. The phone shows one biometric prompt at a time, so a sheet
 * that is stacked anew under it takes it over, for the same payment alone.
 */
export function readCredential(challengeId: string, read: () => Promise<string>): Promise<string> {
  if (open?.challengeId !== challengeId) open = { challengeId, token: read() };
  return open.token;
}

/** The next reading shows a prompt of its own. */
export function startNewPrompt(): void {
  open = undefined;
}
