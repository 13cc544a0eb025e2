/** How far the server's clock is ahead of this device's, in milliseconds. */
let offset = 0;

/** Takes the server's time from the "Date" header of an answer; without a readable one nothing changes. */
export function updateClockOffset(dateHeader: string | undefined): void {
  const serverTime = Date.parse(dateHeader ?? '');
  if (!Number.isNaN(serverTime)) offset = serverTime - Date.now();
}

/** The time by the server's clock: requests signed with another time are refused. */
export function serverNow(): number {
  return Date.now() + offset;
}

export function resetClockOffset(): void {
  offset = 0;
}
