import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { CardManagement } from './screens/CardManagement/CardManagement';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `isUnlockCard` asks at once whether to unblock the card. */
      CardManagement: { isUnlockCard?: boolean } | undefined;
    }
  }
}

/** What a customer does to a card itself. All but the first are about the selected card. */
export const cardServicingRoutes = [
  {
    routeName: 'CardManagement',
    getComponent: () => CardManagement,
    title: 'card_management',
    headerShown: true,
  },
] satisfies RouteEntry[];
