import type { ComponentType } from 'react';

/** Every screen of the root stack and of the tabs passes here: the one place to wrap them all. */
export function getRouteScreenComponent<Props>(
  component: ComponentType<Props>,
  _routeName: string,
): ComponentType<Props> {
  return component;
}
