/** Shows the newest traffic above every screen of a test build. */
export function TrackHud() {
  return null;
}
