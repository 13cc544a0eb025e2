/*
 * Holds the entries from which the panel draws its list and opens its tools. The page shows title
 * and subtitle as one row, and calls getComponent when the entry is open. The key serves as React
 * key for both the row and the tool's body, so no two entries may share one.
 */
import { AppInfoSection } from '../app-info/AppInfoSection';
import { NetworkSection } from '../environment/NetworkSection';
import { MockSection } from '../mocks/MockSection/MockSection';
import { ApplyStepSection } from '../tools/ApplyStepSection';
import { DesignSystemSection } from '../tools/DesignSystemSection';
import { FlagsSection } from '../tools/FlagsSection';
import { NavigationSection } from '../tools/NavigationSection';
import { NetworkCaptureSection } from '../traffic/NetworkCaptureSection';
import type { DebugTool } from './DebugTool';

/** In the order of the panel's list. */
export const DEBUG_TOOLS: readonly DebugTool[] = [
  {
    key: 'network',
    title: 'Network',
    subtitle: 'Env info & runtime switch',
    // Gives the same imported component at each call, which lets an open tool keep its state
    // between renders.
    getComponent: () => NetworkSection,
  },
  {
    key: 'capture',
    title: 'Capture',
    subtitle: 'HTTP / track / webview requests',
    // The panel finds this entry by its key when the overlay asks for traffic; without a match it
    // would show the list.
    getComponent: () => NetworkCaptureSection,
  },
  {
    key: 'navigation',
    title: 'Navigation',
    subtitle: 'Jump to any route',
    getComponent: () => NavigationSection,
  },
  {
    key: 'applyStep',
    title: 'Apply Steps',
    subtitle: 'Jump inside the open application flow',
    getComponent: () => ApplyStepSection,
  },
  {
    key: 'designSystem',
    title: 'Design System',
    subtitle: 'Tokens & component previews',
    getComponent: () => DesignSystemSection,
  },
  {
    key: 'mock',
    title: 'Mock Data',
    subtitle: 'Open pages with local fixtures',
    getComponent: () => MockSection,
  },
  {
    key: 'flags',
    title: 'Feature Flags',
    subtitle: 'Guide / currency debug flags',
    getComponent: () => FlagsSection,
  },
  {
    key: 'appInfo',
    title: 'App Info',
    subtitle: 'Build / version / runtime',
    getComponent: () => AppInfoSection,
  },
];
