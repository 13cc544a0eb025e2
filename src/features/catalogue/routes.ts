/*
 * Describes the catalogue's screens to the navigator twice over: as types, so that calls to
 * `navigate` are checked, and as route entries that pair each name with its component, title and
 * presentation. The scan route is exported apart from the others, because it is also open to those
 * who are signed out. A name has to be spelled alike in both places.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplyAllKidsRovuv, type MethodChoiceParams } from './screens/ApplyAllKidsRovuv';
import { ApplyCard } from './screens/ApplyCard';
import { ApplyCardDetail, type CardDetailParams } from './screens/ApplyCardDetail';
import { ApplyCardEquity } from './screens/ApplyCardEquity';
import { ApplyEntrySelect } from './screens/ApplyEntrySelect';
import { DemotionCard } from './screens/DemotionCard';
import { KestraInviteResult } from './screens/KestraInviteResult';
import { RecommendCard, type RecommendCardParams } from './screens/RecommendCard';
import { ScanCodePage } from './screens/ScanCodePage';

/**
 * Merges into React Navigation's global parameter list, which `useNavigation` reads by default. A
 * screen with `undefined` takes no parameters; a union with `undefined` makes them optional.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ApplyAllKidsRovuv: MethodChoiceParams | undefined;
      ApplyCard: undefined;
      ApplyCardDetail: CardDetailParams;
      ApplyCardEquity: { url: string };
      ApplyEntrySelect: undefined;
      DemotionCard: undefined;
      KestraInviteResult: undefined;
      RecommendCard: RecommendCardParams;
      ScanCodePage: { scanUrl?: string } | undefined;
    }
  }
}

/**
 * `satisfies` checks the entries against `RouteEntry` while keeping their own narrower types.
 */
export const cardApplyRoutes = [
  {
    routeName: 'ApplyAllKidsRovuv',
    // Has no `linkParams`, in keeping with the screen's rule that a link can't give its
    // `passthrough`.
    getComponent: () => ApplyAllKidsRovuv,
    title: 'routeName_card_apply_method',
  },
  { routeName: 'ApplyCard', getComponent: () => ApplyCard, title: 'routeName_velk_rovuv' },
  {
    routeName: 'DemotionCard',
    getComponent: () => DemotionCard,
    title: 'routeName_velk_rovuv',
    headerShown: false,
  },
  { routeName: 'ApplyCardDetail', getComponent: () => ApplyCardDetail, linkParams: ['url'] },
  {
    routeName: 'ApplyCardEquity',
    getComponent: () => ApplyCardEquity,
    linkParams: ['url'],
    title: 'card_overview_equity',
  },
  {
    routeName: 'ApplyEntrySelect',
    getComponent: () => ApplyEntrySelect,
    title: 'apply__entry_select',
  },
  { routeName: 'KestraInviteResult', getComponent: () => KestraInviteResult },
  {
    routeName: 'RecommendCard',
    // A transparent modal leaves the screen beneath it visible, and without an animation the
    // screen has to bring any movement itself.
    getComponent: () => RecommendCard,
    title: 'apply_recommend_card',
    headerShown: false,
    presentation: 'transparentModal',
    animation: 'none',
  },
] satisfies RouteEntry[];

/** For everybody: whoever isn't signed in is led to it from here. */
export const scanCodeRoute = {
  routeName: 'ScanCodePage',
  // `useProductScan` takes `scanUrl` as the code itself and then leaves the camera closed.
  getComponent: () => ScanCodePage,
  linkParams: ['scanUrl'],
  title: 'scan_QR_Code',
  headerShown: false,
} satisfies RouteEntry;
