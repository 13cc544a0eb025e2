import type { ComponentType } from 'react';
import { RefreshControl as PlatformControl, type RefreshControlProps } from 'react-native';

/** For the `refreshControl` of a scroll view: pulls it down to load anew. */
export const RefreshControl: ComponentType<RefreshControlProps> = PlatformControl;
