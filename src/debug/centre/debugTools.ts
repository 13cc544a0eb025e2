import { NetworkCaptureSection } from '../tools/NetworkCaptureSection';
import type { DebugTool } from './DebugTool';

/** In the order of the panel's list. */
export const DEBUG_TOOLS: readonly DebugTool[] = [
  {
    key: 'capture',
    title: 'Capture',
    subtitle: 'HTTP / track / webview requests',
    getComponent: () => NetworkCaptureSection,
  },
];
