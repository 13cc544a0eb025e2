/*
 * Checks which of a device's name and model is listed, including generic names, blank names and
 * names whose outer spaces must survive.
 */
import { deviceDisplayName } from './deviceDisplayName';

it.each([
  ["Grace's phone", 'Pixel 9', "Grace's phone"],
  [' Office ', 'Pixel 9', ' Office '],
  ['IPHONE', 'iPhone 15', 'iPhone 15'],
  ['iPod touch', '', 'iPod touch'],
  ['  ', 'Pixel 9', 'Pixel 9'],
  ['', '', ''],
])('a device named "%s", a "%s", is listed as "%s"', (deviceName, deviceModel, listed) => {
  expect(deviceDisplayName({ deviceName, deviceModel })).toBe(listed);
});
