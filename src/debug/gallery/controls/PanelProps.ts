/** A record of what a gallery shows, which its controls read and replace. */
export type PanelProps<Panel> = { panel: Panel; onChange: (panel: Panel) => void };
