import { useRef } from 'react';

type Sheet<Result> = {
  /** What the code is entered for. */
  onSubmit: (code: string) => Promise<Result>;
  close: () => void;
};

/**
 * For a code sheet that stays open until the code is answered: whoever got behind it could order or
 * pay a second time meanwhile.
 */
export function useHeldSheet<Result>({ onSubmit, close }: Sheet<Result>) {
  const isAwaited = useRef(false);
  return {
    onSubmit: async (code: string): Promise<Result> => {
      isAwaited.current = true;
      try {
        return await onSubmit(code);
      } finally {
        isAwaited.current = false;
      }
    },
    onClose: () => {
      if (!isAwaited.current) close();
    },
  };
}
