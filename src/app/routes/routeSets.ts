import { merchantLocatorRouteList } from '@/features/merchant-locator/routes';
import { mineRouteList } from '@/features/profile/routes';
import { authRouteList } from '@/features/sign-in/routes';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { shellProtectedRoutes, shellSharedRoutes } from './shellRoutes';

/**
 * The routes of the root stack. No name may occur twice among those that are registered together:
 * the protected or the public ones, and always the shared ones.
 */
export const protectedRoutes: readonly RouteEntry[] = [
  ...shellProtectedRoutes,
  ...authRouteList,
  ...mineRouteList,
  ...merchantLocatorRouteList,
];

/** The first one shows when a sign-out has emptied the stack. */
export const publicRoutes: readonly RouteEntry[] = authRouteList;

export const sharedRoutes: readonly RouteEntry[] = shellSharedRoutes;
