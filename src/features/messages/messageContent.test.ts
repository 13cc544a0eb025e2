/*
 * Checks how a message is split into the pieces to draw and the activity addresses, with one
 * message, its pieces and its activities to a row.
 */
import { readMessage } from './messageContent';

const activity = 'https://velk.example/h5/activity/detail?id=1';
const terms = 'https://velk.example/terms';

it.each([
  ['Nothing but text. ', ['Nothing but text.'], []],
  [`Read ${terms} today`, ['Read ', `<${terms}>`, ' today'], []],
  [`Win! ${activity} Terms: ${terms}`, ['Win! ', ' Terms: ', `<${terms}>`], [activity]],
  [`${activity}\n${activity} `, [], [activity, activity]],
  ['http://velk.example/h5/activity/list', [], ['http://velk.example/h5/activity/list']],
  ['http://velk.example/h5/activity/listing', ['<http://velk.example/h5/activity/listing>'], []],
  ['', [], []],
])('%j', (message, pieces, activities) => {
  const content = readMessage(message);
  // Angle brackets mark the links, so one list of strings checks both the order and the kind of
  // the pieces.
  const drawn = content.pieces.map(({ kind, text }) => (kind === 'link' ? `<${text}>` : text));
  expect(drawn).toEqual(pieces);
  expect(content.activities).toEqual(activities);
});
