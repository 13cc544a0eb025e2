import {
  NavigationRouteContext,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { createContext, useContext, useSyncExternalStore } from 'react';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { createObservable } from '@/engine/utilities/createObservable';
import { useModalGateBlocked } from './modalGate';

/** The key of the route that an overlay belongs to, where that isn't the one it is drawn in. */
export const OverlayOwner = createContext<string | undefined>(undefined);

/** For what must have the application to itself: no overlay shows meanwhile, whoever asks for it. */
export const overlaysHeldBack = createObservable(false);

/** The screen that overlays asked for here belong to; none for the application's own. */
export function useOverlayOwner(): string | undefined {
  const route = useContext(NavigationRouteContext);
  return useContext(OverlayOwner) ?? route?.key;
}

/**
 * Whether an overlay shows that is open: not while a payment approval has the screen to itself, nor
 * while another screen covers the one that it belongs to. It comes back with that screen.
 */
export function useOverlayShown(isOpen: boolean): boolean {
  const owner = useOverlayOwner();
  // The closed ones, which are many, aren't drawn again whenever a screen comes or goes.
  const isCovered = useSyncExternalStore(subscribeRoutes, () => isOpen && isRouteCovered(owner));
  const isBlocked = useModalGateBlocked();
  const isHeldBack = useSyncExternalStore(overlaysHeldBack.subscribe, overlaysHeldBack.get);
  return isOpen && !isCovered && !isBlocked && !isHeldBack;
}

const subscribeRoutes = (listener: () => void) => navigationRef.addListener('state', listener);

function isRouteCovered(key: string | undefined): boolean {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return key !== undefined && state !== undefined && isBelow(state, key);
}

type Routes = NavigationState | PartialState<NavigationState>;

/** A route that has left the stack is covered by nothing. */
function isBelow({ routes, index = routes.length - 1 }: Routes, key: string): boolean {
  const place = routes.findIndex((route) => holds(route, key));
  if (place < 0) return false;
  const inner = routes[place]?.state;
  return place !== index || (inner !== undefined && isBelow(inner, key));
}

function holds({ key, state }: Routes['routes'][number], wanted: string): boolean {
  return key === wanted || Boolean(state?.routes.some((route) => holds(route, wanted)));
}
