type CodedFailure = {
  /** The server's code, or that of a challenge; absent when the call got no answer. */
  code?: number;
  msg?: string;
};

/** What a failed call to the app server tells: its envelope, or the fault on the way. */
export function readFailure(failure: unknown): CodedFailure {
  const { code, msg, message }: Record<'code' | 'msg' | 'message', unknown> = Object(failure);
  const text = [msg, message].find((part) => typeof part === 'string' && part !== '');
  return {
    // What the server sent for a code may have been no number.
    ...(typeof code === 'number' && Number.isFinite(code) && { code }),
    ...(typeof text === 'string' && { msg: text }),
  };
}
