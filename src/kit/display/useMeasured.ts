import { useState } from 'react';

type Lengths = Readonly<Record<number, number>>;

/**
 * Lengths measured on screen, by index. They hold for one `signature` of what was measured: with a
 * new one none is known again, and a late answer for the old one is dropped.
 */
export function useMeasured(signature: string) {
  const [measured, setMeasured] = useState<{ signature: string; lengths: Lengths }>({
    signature,
    lengths: {},
  });
  if (measured.signature !== signature) setMeasured({ signature, lengths: {} });

  return {
    lengths: measured.lengths,
    record: (index: number, length: number) => {
      setMeasured((current) =>
        current.signature !== signature || current.lengths[index] === length
          ? current
          : { signature, lengths: { ...current.lengths, [index]: length } },
      );
    },
  };
}

/** The first `count` lengths, once all of them are known. */
export function completeLengths(lengths: Lengths, count: number): number[] | undefined {
  const known = Array.from({ length: count }, (_, index) => lengths[index] ?? []).flat();
  return known.length === count ? known : undefined;
}
