import { ownTitle } from './ownTitle';

test.each([
  ['Shop', 'https://shop.example/', 'Shop'],
  ['shop.example', 'https://shop.example/', 'shop.example'],
  ['', 'https://shop.example/', ''],
  ['https://shop.example', 'https://shop.example/', ''],
  ['shop.example/a?b=1#c', 'http://shop.example/a?b=1#c', ''],
  [
    'https://shop.example/a b/?c=银行&d=%2F&e=%',
    'https://shop.example/a%20b/?c=%E9%93%B6%E8%A1%8C&d=%2F&e=%',
    '',
  ],
  ['about:blank', 'about:blank', ''],
])('"%s" at %s is headed "%s"', (title, url, heading) => {
  expect(ownTitle({ title, url })).toBe(heading);
});
