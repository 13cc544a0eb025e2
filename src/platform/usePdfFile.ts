import { useEffect, useEffectEvent, useState } from 'react';
import { loadPdf } from './pdfFile';

/** The local address of the document, once it is there; null before and after a failure. */
export function usePdfFile(
  address: string,
  name: string,
  onError: (message: string) => void,
): string | null {
  const [file, setFile] = useState<{ address: string; localUri: string } | null>(null);
  const reportError = useEffectEvent(onError);

  useEffect(() => {
    let isCurrent = true;
    loadPdf(address, name).then(
      (localUri) => isCurrent && setFile({ address, localUri }),
      (error: unknown) =>
        isCurrent && reportError(error instanceof Error ? error.message : String(error)),
    );
    return () => {
      isCurrent = false;
    };
  }, [address, name]);

  return file?.address === address ? file.localUri : null;
}
