import type { DebugTool } from './DebugTool';

/** In the order of the panel's list. */
export const DEBUG_TOOLS: readonly DebugTool[] = [];
