import type { RouteName } from './routeParams';

/** The approval of a card payment, which may open above any screen at any time. */
const APPROVALS: readonly string[] = ['ThreeDSSheet', 'ThreeDSResult'] satisfies RouteName[];

export const isApprovalRoute = ({ name }: { name: string }) => APPROVALS.includes(name);
