/*
 * Lists the root navigator's route names in the debug panel, narrowed by a text filter, and hands
 * a tapped name to onNavigate. The names are read once, when the section mounts, while the filter
 * is applied again on each render.
 */
import { useState } from 'react';
import { navigationRef } from '@/engine/navigation/navigationRef';
import type { DebugToolProps } from '../centre/DebugTool';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelHint } from '../panel/PanelHint';
import { PanelRow } from '../panel/PanelRow';
import { PanelTextField } from '../panel/PanelTextField';

/** Opens any screen that is registered right now. */
export function NavigationSection({ onNavigate }: Pick<DebugToolProps, 'onNavigate'>) {
  // The function itself is passed, so React calls it for the first render only. Routes registered
  // later need a remount to appear.
  const [routeNames] = useState(registeredRouteNames);
  const [filter, setFilter] = useState('');
  const found = routeNames.filter((name) => name.toLowerCase().includes(filter.toLowerCase()));

  return (
    <>
      <PanelGroup>
        <PanelTextField
          label="Filter"
          placeholder="Filter routes by name"
          value={filter}
          onChangeText={setFilter}
        />
      </PanelGroup>
      <PanelHint>
        Tap a route to navigate. Routes requiring params may not render correctly.
      </PanelHint>
      <PanelGroup>
        {found.map((name) => (
          <PanelRow key={name} label={name} onPress={() => onNavigate(name)} />
        ))}
      </PanelGroup>
    </>
  );
}

function registeredRouteNames(): string[] {
  // Before the navigation container is ready the list is simply empty.
  const names = navigationRef.isReady() ? (navigationRef.getRootState()?.routeNames ?? []) : [];
  // Copied first, because sort works in place and would reorder the array held by the navigation
  // state.
  return [...names].sort((one, other) => one.toLowerCase().localeCompare(other.toLowerCase()));
}
