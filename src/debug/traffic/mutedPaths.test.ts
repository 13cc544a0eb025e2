import { extractPath, getMutedPathsSnapshot, isMuted, muteUrl, unmuteUrl } from './mutedPaths';

it.each([
  ['https://example.com/api/x?a=1#b', '/api/x'],
  ['HTTPS://EXAMPLE.COM', ''],
  ['/api/x?a=1', '/api/x'],
  ['other text#b', 'other text'],
  [undefined, ''],
])('the path of %s is "%s"', (address, path) => {
  expect(extractPath(address)).toBe(path);
});

it('mutes paths, whatever their query, in the order of muting', () => {
  for (const url of ['/b?x=1', '/a', '/b?x=2', 'https://example.com']) muteUrl(url);
  const muted = getMutedPathsSnapshot();
  expect(muted).toEqual(['/b', '/a']);
  expect(isMuted('https://example.com/b?x=3')).toBe(true);
  unmuteUrl('/b');
  expect([isMuted('/b'), isMuted('/a'), isMuted(undefined)]).toEqual([false, true, false]);
});
