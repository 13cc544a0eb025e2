import type { ComponentType } from 'react';

/** What the panel gives the tool that is open; each takes what it needs. */
export type DebugToolProps = {
  /** Closes the panel and opens the route. */
  onNavigate: (routeName: string, params?: object) => void;
  onClose: () => void;
  /** Closes the panel after another step of an application was chosen. */
  onJump: () => void;
  /** A tool that shows a view of its own further in says how to step back from it. */
  onBackHandlerChange: (stepBack: (() => void) | null) => void;
  /** The kind of traffic that somebody asked to see; undefined when the tool was opened by hand. */
  initialFilter?: 'http' | 'track';
};

/** One entry of the panel's list. */
export type DebugTool = {
  key: string;
  title: string;
  subtitle: string;
  getComponent: () => ComponentType<DebugToolProps>;
};
