import type { ApplyCardProduct, ApplyExtras } from '@/engine/store/records/applicationRecords';
import { faceChoicePage } from '../products/productSteps';

type Product = ApplyCardProduct;

/** A card whose face group lies in the main card's is never offered with it. */
export function offeredWith(main: Product, candidates: readonly Product[]): Product[] {
  const mainGroups = main.productFaceGroup;
  if (!mainGroups) return [...candidates];
  return candidates.filter(
    ({ productFaceGroup }) => !productFaceGroup || !mainGroups.includes(productFaceGroup),
  );
}

/** Whether a card's groups hold the name of one that the main card or a chosen one is in. */
export function isExcluded(candidate: Product, main: Product, chosen: readonly Product[]): boolean {
  if (chosen.includes(candidate)) return false;
  const names = [main, ...chosen].flatMap((card) => card.productFaceGroup?.split(',') ?? []);
  return names.some((name) => name !== '' && candidate.productFaceGroup?.includes(name));
}

const MOST_ADD_ONS = 2;
const LITE = 1;

/** What is wrong with a choice of add-on cards. */
export function exceededLimits(chosen: readonly Product[]) {
  return {
    isTooMany: chosen.length > MOST_ADD_ONS,
    isTooManyLite: chosen.filter(({ productStyle }) => productStyle === LITE).length > 1,
  };
}

/** The page on which an add-on card gets its face. It hands the referral back. */
export function addOnFacePage({ appLink = '' }: Product, extras: ApplyExtras | undefined): string {
  const { staff_id, location } = extras ?? {};
  const query = [
    '&h5Source=cardRecommend',
    staff_id && `&staff_id=${staff_id}`,
    location && `&location=${location}`,
  ];
  return faceChoicePage(appLink + query.filter(Boolean).join(''));
}
