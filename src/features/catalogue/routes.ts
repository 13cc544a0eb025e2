import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplyCard } from './screens/ApplyCard';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ApplyCard: undefined;
    }
  }
}

export const cardApplyRoutes = [
  { routeName: 'ApplyCard', getComponent: () => ApplyCard, title: 'routeName_velk_rovuv' },
] satisfies RouteEntry[];
