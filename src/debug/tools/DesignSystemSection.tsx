import type { DebugToolProps } from '../centre/DebugTool';
import { galleries } from '../gallery/galleries';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelRow } from '../panel/PanelRow';

/** Leads to the pages that show the kit's components in all their forms. */
export function DesignSystemSection({ onNavigate }: Pick<DebugToolProps, 'onNavigate'>) {
  return (
    <PanelGroup title="Preview pages">
      {galleries.map(
        ({ routeName, label }) =>
          label && <PanelRow key={routeName} label={label} onPress={() => onNavigate(routeName)} />,
      )}
    </PanelGroup>
  );
}
