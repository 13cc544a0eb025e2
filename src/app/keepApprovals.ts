import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import { isApprovalRoute } from '@/engine/navigation/approvalRoutes';
import type { RootRoutes } from '@/engine/navigation/routeParams';

type StackState = StackNavigationState<RootRoutes>;

/**
 * What a screen does while a payment is approved above it happens beneath the approval: an answer that
 * comes then would otherwise take away the sheet, and leave its own screen open.
 */
export function keepApprovals<Action extends NavigationAction>(
  router: Router<StackState, Action>,
): Pick<Router<StackState, Action>, 'getStateForAction'> {
  return {
    getStateForAction(state, action, options) {
      const count = countApprovalsAbove(state, action.source);
      if (count === 0) return router.getStateForAction(state, action, options);

      const routes = state.routes.slice(0, -count);
      const above = state.routes.slice(-count);
      const beneath = { ...state, routes, index: routes.length - 1 };
      const next = router.getStateForAction(beneath, action, options);
      if (!next) return null;
      // A screen that says what stays open names the approvals among it.
      const others = next.routes.filter(({ key }) => !above.some((route) => route.key === key));
      const all = [...others, ...above];
      return { ...next, routes: all, index: all.length - 1 } as typeof next;
    },
  };
}

/** Of a screen inside the tabs, too. What comes from no screen may be meant for the approval. */
function countApprovalsAbove({ routes }: StackState, source: string | undefined): number {
  if (source === undefined) return 0;
  const fromTop = [...routes].reverse();
  return Math.max(
    0,
    fromTop.findIndex((route) => !isApprovalRoute(route) || route.key === source),
  );
}
