/**
 * Stands in every screen of the stack, and keeps it out of reach of keys and readers while another one
 * lies above it. The phone's own navigator does so by itself.
 */
export function CoveredScreen(): React.ReactNode {
  return null;
}
