/*
 * Writes one moment in several patterns: English follows the pattern as given, Chinese rearranges
 * the date part but keeps the time, and a pattern without a Chinese order stays the same.
 */
import { writeDate } from './writeDate';

test.each([
  ['DD MMM YYYY HH:mm:ss', '05 Jan 2027 08:12:40', '2027年1月5日 08:12:40'],
  ['DD/MM/YYYY HH:mm:ss', '05/01/2027 08:12:40', '2027年1月5日 08:12:40'],
  ['DD MMM HH:mm:ss', '05 Jan 08:12:40', '1月5日 08:12:40'],
  ['MMM YYYY', 'Jan 2027', '2027年1月'],
  ['MMM.', 'Jan.', '1月'],
  ['YYYY-MM-DD', '2027-01-05', '2027-01-05'],
])('a date as %s reads in the order of the language', (pattern, english, chinese) => {
  expect(writeDate('2027-01-05 08:12:40', pattern, 'en')).toBe(english);
  expect(writeDate('2027-01-05 08:12:40', pattern, 'zh')).toBe(chinese);
});
