import dayjs from 'dayjs';

/** Shows the times that builds and updates note, in the phone's own. Any other text stays as it is. */
export function formatTime(time: string | null | undefined): string {
  if (!time) return '-';
  const date = dayjs(time);
  return date.isValid() ? date.format('YYYY-MM-DD HH:mm:ss') : time;
}
