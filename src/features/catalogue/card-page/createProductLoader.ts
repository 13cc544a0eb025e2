import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';

const STEP_MS = 1000;

const nextStep = () => new Promise((resolve) => setTimeout(resolve, STEP_MS));

/** Loads the product list beside a page, which is read meanwhile. */
export function createProductLoader(fetch: () => Promise<ApplyCardProduct[]>) {
  let products: ApplyCardProduct[] | undefined;
  let isLoading = false;

  async function load(): Promise<void> {
    isLoading = true;
    try {
      products = await fetch();
    } finally {
      isLoading = false;
    }
  }

  return {
    load,
    /** The list for whoever has chosen a card already. Fails when it has to be loaded and can't be. */
    async wait(onWait: () => void): Promise<ApplyCardProduct[]> {
      while (isLoading) {
        onWait();
        await nextStep();
      }
      if (!products) {
        onWait();
        await load();
      }
      return products ?? [];
    },
  };
}
