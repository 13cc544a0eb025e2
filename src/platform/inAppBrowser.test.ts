/*
 * Checks which package openInAppBrowser names when the system's answers are mocked: the preferred
 * browser or, without one, the first listed.
 */
import * as browsers from 'expo-web-browser';
import { openInAppBrowser } from './inAppBrowser';

test.each([
  ['chosen.browser', 'chosen.browser'],
  [undefined, 'first.browser'],
])('with %s as the preferred browser, names %s to the system', async (preferred, named) => {
  // The preferred package is listed second, so always taking the first would fail the first case.
  jest.spyOn(browsers, 'getCustomTabsSupportingBrowsersAsync').mockResolvedValue({
    browserPackages: ['first.browser', 'chosen.browser'],
    servicePackages: [],
    preferredBrowserPackage: preferred,
  });
  const type = browsers.WebBrowserResultType.OPENED;
  const open = jest.spyOn(browsers, 'openBrowserAsync').mockResolvedValue({ type });
  await openInAppBrowser('https://www.example.com', '#000000');
  expect(open.mock.lastCall?.[1]).toMatchObject({ browserPackage: named });
});
