/*
 * Renders icons and compares the props that reach the SVG elements with the expected sizes,
 * colours and paths. Most cases go through one helper that flattens the drawing into a plain
 * object. The last test instead compares the glyph tables of the icon fonts with those of their
 * package.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Path, Svg } from 'react-native-svg';
import * as iconSet from './iconSet';
import { resolveIconPx, viewBoxSize } from './iconSizing';

const {
  AntDesign,
  ApplePayMarkIcon,
  BrandInitialIcon,
  CheckedIcon,
  Entypo,
  ExclamationPointIcon,
  Feather,
  GrayLogoIcon,
  Icon,
  Ionicons,
  MaterialCommunityIcons,
  MaterialIcons,
  MineIcons,
  PayUnselectedIcon,
  RecordIcon,
  SearchIcon,
  SuccessFilledIcon,
  TessaryMark,
  VelkLogoIcon,
} = iconSet;

/**
 * The lookup of the frame throws unless exactly one is drawn. Paths are queried instead, since a
 * frame without children has none and should give an empty list.
 */
function draw(icon: ReactElement) {
  render(icon);
  const { width, height, fill, color, viewBox } = screen.UNSAFE_getByType(Svg).props;
  const paths = screen.UNSAFE_queryAllByType(Path).map((path) => path.props);
  return { size: [width, height], fill, color, viewBox, paths };
}

// One given length makes a frame square, but a mark keeps its proportions: a height of 36 gives a
// width of 48. The last row passes an undefined width, which must not displace the icon's own 16.
it.each<[string, ReactElement, [number, number]]>([
  ['frame without lengths', <Icon key="" viewBox="0 0 19 12" />, [19, 12]],
  ['frame with one length', <Icon key="" viewBox="0 0 19 12" width={20} />, [20, 20]],
  ['frame with two lengths', <Icon key="" width={20} height={10} />, [20, 10]],
  ['frame with a length and a size', <Icon key="" width={16} size="lg" />, [16, 16]],
  ['frame with an empty box', <Icon key="" viewBox="0 0 0 0" />, [24, 24]],
  ['frame of no width', <Icon key="" width={0} size="lg" />, [0, 0]],
  ['square icon', <SearchIcon key="" />, [20, 20]],
  ['square icon with a size', <SearchIcon key="" size="lg" />, [24, 24]],
  ['square icon with two lengths', <SearchIcon key="" width={16} height={10} />, [16, 16]],
  ['square icon with a height', <SearchIcon key="" height={12} />, [12, 12]],
  ['mark with a height', <ApplePayMarkIcon key="" height={36} />, [48, 36]],
  ['mark with a width', <ApplePayMarkIcon key="" width={48} />, [48, 36]],
  ['mark with two lengths', <ApplePayMarkIcon key="" width={10} height={10} />, [10, 10]],
  ['word mark', <VelkLogoIcon key="" />, [30, 12]],
  ['application icon', <TessaryMark key="" />, [19, 12]],
  ['application icon with one length', <TessaryMark key="" width={20} />, [20, 20]],
  ['application icon with a tall box', <PayUnselectedIcon key="" />, [24, 27]],
  ['application icon with its own size', <BrandInitialIcon key="" width={undefined} />, [16, 16]],
])('sizes a %s', (_, icon, size) => {
  expect(draw(icon).size).toEqual(size);
});

it('reads view boxes with blanks and commas', () => {
  expect(viewBoxSize('-0.3333 -0.3333 14 14')).toEqual({ width: 14, height: 14 });
  // Without trimming, the leading blank would add an empty first piece and shift the numbers:
  // width would read as 0 and the fallback of 24 would come back.
  expect(viewBoxSize(' 0,0, 20,20 ')).toEqual({ width: 20, height: 20 });
  expect(resolveIconPx({}, '0 0 20 20')).toBe(20);
});

it('colours the frame by fill, else by colour', () => {
  expect(draw(<Icon fill="icon-brand" />)).toMatchObject({ fill: '#1740FF', color: undefined });
  expect(draw(<Icon color="text-link" />)).toMatchObject({ fill: '#1740FF', color: '#1740FF' });
  // A fill of none counts as given, so the colour doesn't replace it.
  expect(draw(<Icon fill="none" color="icon-on-primary" />)).toMatchObject({
    fill: 'none',
    color: '#FFFFFF',
  });
});

it('colours icons from outlines in one colour, black by default', () => {
  expect(draw(<SuccessFilledIcon />)).toMatchObject({
    viewBox: '-0.3333 -0.3333 14 14',
    paths: [{ fill: '#000', fillRule: 'evenodd' }],
  });

  const { paths } = draw(<MineIcons.Language color="icon-secondary" />);
  // The set below collapses equal fills, so only this count notices a lost outline.
  expect(paths).toHaveLength(7);
  expect(new Set(paths.map(({ fill }) => fill))).toEqual(new Set(['#7C8299']));
});

it('keeps the colours that application icons own', () => {
  // A set with one entry proves that all paths of the icon share that fill.
  const fills = (icon: ReactElement) => new Set(draw(icon).paths.map(({ fill }) => fill));

  expect(fills(<ExclamationPointIcon color="#BFC6D3" />)).toEqual(new Set(['#FF8E40']));
  expect(fills(<GrayLogoIcon color="white" />)).toEqual(new Set(['#7C8299']));
  expect(fills(<CheckedIcon fill="#123456" />)).toEqual(new Set(['#123456']));

  expect(draw(<RecordIcon />).fill).toBe('#FFFFFF');
  const branded = draw(<RecordIcon color="icon-brand" />);
  // The colour replaces the frame's white fill, while the first path keeps its own stroke.
  expect(branded.fill).toBe('#1740FF');
  expect(branded.paths).toHaveLength(8);
  expect(branded.paths[0]).toMatchObject({ stroke: '#1A1D29' });
});

it.each(
  Object.entries({ MaterialIcons, MaterialCommunityIcons, Ionicons, Feather, AntDesign, Entypo }),
)('draws the glyphs of %s that their names promise', (font, { getRawGlyphMap }) => {
  // The font's export name doubles as the name of the JSON file, so the two must match.
  const allGlyphs = jest.requireActual(
    `@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/${font}.json`,
  );
  // The package's table may hold more glyphs, but each one listed here must have the same code
  // point there.
  expect(allGlyphs).toMatchObject(getRawGlyphMap());
});
