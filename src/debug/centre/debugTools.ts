import { MockSection } from '../approvals/MockSection/MockSection';
import { NetworkCaptureSection } from '../tools/NetworkCaptureSection';
import { NetworkSection } from '../tools/NetworkSection';
import type { DebugTool } from './DebugTool';

/** In the order of the panel's list. */
export const DEBUG_TOOLS: readonly DebugTool[] = [
  {
    key: 'network',
    title: 'Network',
    subtitle: 'Env info & runtime switch',
    getComponent: () => NetworkSection,
  },
  {
    key: 'capture',
    title: 'Capture',
    subtitle: 'HTTP / track / webview requests',
    getComponent: () => NetworkCaptureSection,
  },
  {
    key: 'mock',
    title: 'Mock Data',
    subtitle: 'Open pages with local fixtures',
    getComponent: () => MockSection,
  },
];
