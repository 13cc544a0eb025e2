import { ENV } from '@/engine/environment/env';
import { DebugLayers } from './DebugLayers';

/** The developers' tools, above every screen of a test build. Production has none and loads none. */
export function DebugCenter() {
  return ENV.appMode === 'prod' ? null : <DebugLayers />;
}
