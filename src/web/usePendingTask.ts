import { useState } from 'react';

/**
 * Turns a component that is given a request and reports its result into a function that promises the
 * result. One request at a time: callers see to that. They may keep `start` for later.
 */
export function usePendingTask<Request, Result>() {
  const [pending, setPending] = useState<{
    request: Request;
    resolve: (result: Result) => void;
  }>();

  return {
    request: pending?.request,
    start: (request: Request) =>
      new Promise<Result>((resolve) => {
        setPending({ request, resolve });
      }),
    finish: (result: Result) => {
      setPending(undefined);
      pending?.resolve(result);
    },
  };
}
