import type { ResultPageProps } from '@/forms/results/ResultPage';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ResultRoute } from './screens/ResultRoute';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ResultPage: ResultPageProps | undefined;
    }
  }
}

export const repaymentRoutes = [
  { routeName: 'ResultPage', getComponent: () => ResultRoute, headerShown: false },
] satisfies RouteEntry[];
