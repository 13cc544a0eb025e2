import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { CardManagement } from './screens/CardManagement/CardManagement';
import { CardPinRelust } from './screens/CardPin/CardPinRelust';
import { CardResetPin } from './screens/CardPin/CardResetPin';
import { CardSetPin } from './screens/CardPin/CardSetPin';
import { CardSetPinEntry } from './screens/CardPin/CardSetPinEntry';
import { CardMagneticReplacement } from './screens/CardReplacement/CardMagneticReplacement';
import { CardReplacement } from './screens/CardReplacement/CardReplacement';
import type { ReplacementReason } from './screens/CardReplacement/replacementRules';
import { MagneticStripe } from './screens/MagneticStripe/MagneticStripe';
import { PhysicalCardApply } from './screens/PhysicalCardApply/PhysicalCardApply';
import { TransactionControls } from './screens/TransactionControls/TransactionControls';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `isUnlockCard` asks at once whether to unblock the card. */
      CardManagement: { isUnlockCard?: boolean } | undefined;
      /** Opened by links and pushes alone. */
      MagneticStripe: undefined;
      /** `applyPhysicalCardRes`: the card is known to be mailed within the country. */
      PhysicalCardApply: {
        /** Empty while it isn't known. */
        reCardFee: ServerAmount;
        applyPhysicalCardRes?: boolean;
        cardInfo: CreditCardRecord;
      };
      TransactionControls: undefined;
      CardResetPin: undefined;
      CardSetPinEntry: undefined;
      /** The digits entered first: nothing may log, store or report them. */
      CardSetPin: { newPin: string; length: number };
      CardPinRelust: undefined;
      CardMagneticReplacement: undefined;
      /** The fee as the server gives it; 0 while it isn't known. */
      CardReplacement: { cardReplayRes: ReplacementReason; reCardFee: ServerAmount };
    }
  }
}

/** What a customer does to a card itself. But for the order, they are about the selected card. */
export const cardServicingRoutes = [
  {
    routeName: 'CardManagement',
    getComponent: () => CardManagement,
    linkParams: ['isUnlockCard'],
    title: 'card_management',
    headerShown: true,
  },
  {
    routeName: 'PhysicalCardApply',
    getComponent: () => PhysicalCardApply,
    title: 'apply_physical_card',
    headerShown: true,
  },
  {
    routeName: 'TransactionControls',
    getComponent: () => TransactionControls,
    title: 'card_magnetic_stripe',
    headerShown: true,
  },
  {
    routeName: 'MagneticStripe',
    getComponent: () => MagneticStripe,
    title: 'card_magnetic_stripe_title',
    headerShown: true,
  },
  {
    routeName: 'CardResetPin',
    getComponent: () => CardResetPin,
    title: 'routeName_cardResetPin',
    headerShown: true,
  },
  {
    routeName: 'CardSetPinEntry',
    getComponent: () => CardSetPinEntry,
    title: 'routeName_cardSetPin',
    headerShown: true,
  },
  {
    routeName: 'CardSetPin',
    getComponent: () => CardSetPin,
    title: 'routeName_cardSetPin',
    headerShown: true,
  },
  {
    routeName: 'CardPinRelust',
    getComponent: () => CardPinRelust,
    title: 'routeName_cardPinRelust',
    headerShown: true,
  },
  {
    routeName: 'CardMagneticReplacement',
    getComponent: () => CardMagneticReplacement,
    title: 'card_magnetic_replacement',
    headerShown: true,
  },
  {
    routeName: 'CardReplacement',
    getComponent: () => CardReplacement,
    title: 'card_magnetic_replacement',
    headerShown: true,
  },
] satisfies RouteEntry[];
