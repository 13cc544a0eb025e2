export type RecordTab = 'fundra' | 'remitto';

type Known = {
  /** What the cash hub shows; nothing while nobody knows. */
  hubProducts: readonly string[] | undefined;
  /** There are loans, or nobody can tell. */
  mayHaveLoans: boolean;
  /** The same of transfers. It is only found out while the hub's products aren't known. */
  mayHaveTransfers: boolean;
};

/** The kinds of records that concern a customer. */
export function recordTabs({ hubProducts, mayHaveLoans, mayHaveTransfers }: Known): RecordTab[] {
  const hasTransfers = hubProducts ? hubProducts.includes('remitto') : mayHaveTransfers;
  const tabs: (RecordTab | false)[] = [
    (hubProducts?.includes('fundra') || mayHaveLoans) && 'fundra',
    hasTransfers && 'remitto',
  ];
  return tabs.filter((tab) => tab !== false);
}
